#pragma once

#include "Foundation/Common/Stubs/Held.h"
#include "Logics/Inventories/TEquipment.h"
#include "Rendering/Overlayers/TOverlayer.h"

class TUIItemIcon;

// What the tooltips of items share.
class TOverlayerInventory : public TOverlayer {
public:
    void Construct(TUIComponent* parent, quint32 module); // the icon's texture belongs to the module

    void SetContext(TInventory* item); // one of another kind counts as none
    void SetEquipedName(const QString& prefix);

protected:
    static constexpr quint32 COLOR_Context_White = 0xFFFFFFFF, COLOR_Context_01 = 0xFFCBCB67,
                             COLOR_Context_02 = 0xFFFFFF00, COLOR_Context_03 = 0xFFFED36A,
                             COLOR_Context_04 = 0xFFCBCB67, COLOR_Context_Invalid = 0xFF808080,
                             COLOR_Context_Unknown = 0xFF00FFFF, COLOR_Context_AppendAttributes = 0xFF66FF00,
                             COLOR_Context_Blue = 0xFF0096FF;
    // Between the sections and their lines.
    enum : qint32 { GAP_Least = 1, GAP_Small = 3, GAP_Medium = 5, GAP_Wide = 10, GAP_Caption = 15 };

    virtual bool ContextVerificate(const TInventory& item) const = 0;
    // What may change in an item while it is shown. The rest is read once.
    virtual QList<quint32> ContextSnapshot() const;
    bool HasContext() const override { return bool(FContext); }
    bool ContextModified() override;

    // Sections.
    void EvaluationPerform_Icon(qint32 x);
    void EvaluationPerform_Caption(const TCoordinate& corner);
    void EvaluationPerform_UpgradingLevel(qint32 gap); // behind the caption
    void EvaluationPerform_RequirementLevel(const TCoordinate& corner);
    void EvaluationPerform_SalePrice(qint32 gap, double price);
    void EvaluationPerform_TimingTime(); // for an item that expires

    // A line whose label, what stands before the first argument, is white.
    template <class... Args> static TOverlayerText Labelled(Text format, const Args&... args) {
        return {.Text = format.Arg(args...), .Color = COLOR_Context_01, .Label = format.View().indexOf(u'%')};
    }

    Held<TInventory> FContext;

private:
    void FrameOnEnter();

    QString FEquipedName;
    QList<quint32> FSnapshot;
    quint32 FModule = 0;
    TUIItemIcon* FImage = nullptr;
};

// Of one that heroes wear.
class TOverlayerWorn : public TOverlayerInventory {
protected:
    bool ContextVerificate(const TInventory& item) const override { return dynamic_cast<const TEquipment*>(&item); }
    const TEquipment& Equipment() const { return dynamic_cast<const TEquipment&>(*FContext); }
    // Its own attribute, with what upgrades have added.
    static TOverlayerText BasisProperty(const TEquipment& item);
    // Does it reach the grade of its suit, with so many pieces of the suit worn?
    static bool SuitReached(const TEquipment& item, qint32 pieces);
};
