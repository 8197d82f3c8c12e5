#pragma once

#include "Components/Standard/TScrollNobar.h"
#include "Components/Standard/TUITab.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Growth/Emblem/EmblemPackets.h"
#include "Processors/Game/Lobby/Growth/Emblem/TWindowEmblem.h"
#include "Processors/Game/Lobby/Growth/Emblem/TWindowPictureFiles.h"
#include "Processors/Game/Windows/TUIFeeding.h"

// The emblems and the rings round them: what the player has he can wear in battle, and all of it strengthens him, as
// does the emblems' level, which he raises with an item.
class TProcessorEmblem : public TProcessorLobbyWindows {
public:
    using TAttributes = QList<std::pair<qint32, double>>;
    static void MergeAddAttribute(TAttributes& sum, const QList<Value>& pairs);
    // The attribute's name, its value, and after an arrow the next one; each only if it isn't 0.
    static QString AttributeFormat(qint32 attribute, double value = 0, double next = 0);

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    void LogicsPerform() override;
    QString UserId() const;

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void AskServer() override;

private:
    struct TBox { // each has the data of its place in the list
        Ref<TimelineClip> Clip;
        Ptr<TimelineClip> Lock;
        Ptr<TextField> Name;
        TUIButton Add;
        BitmapNode* Icon = nullptr;
        qint32 Ring = 0;      // the effect of one that is a ring
        bool IsAsked = false; // for the player's own picture
    };
    struct TRow {
        Ptr<TextField> Name, Value;
    };
    void MakeBox();
    qsizetype BoxOf(const Event& event) const; // its place; -1: none
    qsizetype IndexOf(qint32 emblem) const;
    void SetEmblemInfo(qsizetype index);
    void LoadOwn(qsizetype index);
    void ShowTab(qint32 tab);
    void ShowBonuses();
    void ShowLevel(qint32 level, qint32 experience);
    void ShowActive();

    void BoxOnClick(Event& event);
    void BoxOnMove(Event& event);
    void LockOnClick(Event& event);
    void LockOnMove(Event& event);
    void AddOnClick(Event& event);
    void RequestUpgrade(qint32 count);

    void PacketPerform_Info(TPacket& packet);
    void PacketPerform_Upgrade(TPacket& packet);
    void PacketPerform_Update(TPacket& packet);
    void PacketPerform_Unlock(TPacket& packet);
    void PacketPerform_Set(TPacket& packet);

    TEmblemInfor FInfor;
    std::vector<TBox> FBoxes;
    QList<TRow> FBonuses, FAttributes;
    Ref<TScrollNobar> FList;
    Ref<TUITab> FTab;
    Ref<TUIFeeding> FFeeding;
    Ref<TWindowEmblem> FEditor;
    Ref<TWindowPictureFiles> FFiles;
    Ptr<TextField> FAmount;
    Ptr<DisplayNode> FEmpty;                       // shows while nothing is unlocked
    BitmapNode *FIcon = nullptr, *FRing = nullptr; // that the player wears
    qint32 FActive = 0, FRingEffect = 0;
};
