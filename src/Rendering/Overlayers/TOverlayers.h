#pragma once

#include "Foundation/Common/THint.h"
#include "Rendering/Overlayers/TOverlayer.h"

class TabooDataCell;
class TInventory;
class TOverlayerInventory;
struct TSoulArray;

// The tooltips of a screen, beside the pointer. Say what it is over, and the right one shows; each is made when it is
// first needed. The lobby's windows and plates have them already: see TProcessorLobbyModule.
class TOverlayers : public Object {
public:
    // They lie on the parent, above what is there. What they load belongs to the module.
    void Construct(TUIComponent* parent, quint32 module = 0);

    bool IsMeOrOthers = true; // are the items that it shows the player's own?

    void ShowHint(const THint& hint, qint32 whatColor = 1); // its caption, else its content; the colour: TOverlayerHint
    void ShowHelp(const THint& hint);                       // its content, marked up
    void HideHint();
    void ShowItem(TInventory& item, TInventory* mounted = nullptr); // beside it what the hero wears in its place
    void HideItem();
    // For a node that always has the same hint: shows it while the pointer is over the node, and follows the pointer.
    void HintOn(DisplayNode* node, const QString& caption);
    void Tools_Help(DisplayNode* button, quint32 text); // a help button; the number of a system text, marked up

    void ShowTaboo(TabooDataCell* cell);
    void ShowSoulFormation(TSoulArray* formation, const QString& petName);
    void Hide(); // whatever shows

protected:
    void OnDiscard() override;

private:
    struct TMade {
        Ref<TOverlayer> Tooltip;
        bool Mounted; // for what is worn, beside another of its kind
    };
    template <class T> T& Made(bool mounted = false);
    TOverlayerInventory& ItemTooltip(TInventory& item, bool mounted);
    void Show(TOverlayer& tooltip);
    template <class... Kinds> void HideKinds();
    void Attach(DisplayNode* node, const THint& hint);
    void NodeOnOver(const Event& event) { ShowHint(FHints.value(event.CurrentTarget)); }
    void NodeOnMove();

    TUIComponent* FParent = nullptr;
    quint32 FModule = 0;
    std::vector<TMade> FTooltips;
    QHash<EventTarget*, THint> FHints;
};
