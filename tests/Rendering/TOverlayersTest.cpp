#include "Rendering/Overlayers/TOverlayers.h"

#include "Foundation/Common/THint.h"
#include "Foundation/Painters/TPainterText.h"
#include "Lobby.h"
#include "Logics/DatebaseVO/VO/DungeonRows.h"
#include "Logics/DatebaseVO/VO/EquipRows.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/OrnamentRows.h"
#include "Logics/DatebaseVO/VO/SkillRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/Inventories/TEquipment.h"
#include "Rendering/Overlayers/TOverlayer.h"
#include "Rows.h"

using namespace CONST_INVENTORY;

namespace {
struct TOverlayersTest : Lobby {
    const Ref<TOverlayers> Tips = Create<TOverlayers>(Root.Get());

    void PointAt(QPointF place) {
        TheStage().PointerMove(place);
        Core->Update();
    }
    // Those that show, from the lowest to the topmost.
    QList<TOverlayer*> Shown() {
        QList<TOverlayer*> shown;
        for (int i = 0; i < Root->Count(); ++i)
            if (auto* tip = dynamic_cast<TOverlayer*>(Root->ChildAt(i)); tip && tip->Visible()) shown << tip;
        return shown;
    }
    // The texts of the topmost in the order in which they stand, "colour text", without what begins a colour.
    QStringList Texts() {
        QStringList texts;
        if (Shown().isEmpty()) return texts;
        for (int i = 0; i < Shown().last()->Count(); ++i)
            if (auto* text = dynamic_cast<TPainterText*>(Shown().last()->ChildAt(i)); text && text->Visible())
                texts << QString::number(text->Font().Color() & 0xFFFFFF, 16) + u" "_s + text->Text();
        return texts;
    }
    template <class Item> static void SetUp(Item& item, quint32 category, quint32 second, const QString& name) {
        item.Category = category;
        item.CategorySecond = second;
        item.IDTemplate = 7;
        item.Name = name;
        item.Quality = 3;
        item.RequirementLevel = 20;
        item.SellValue = 120;
        item.SellingValue = 30.5;
    }
};

TEST_F(TOverlayersTest, Equipment) {
    const auto item = Create<TEquipment>(1, 2);
    SetUp(*item, CATEGORY_Equipment, CATEGORYSECOND_Weapon, u"Espada da Raposa"_s);
    item->RequirementCareer = {1, 3, 99};
    item->UpgradingLevel = 5;
    item->BasisPropertyCategory = CONST_COMMON::BASEATTRIBUTENAME_NearAttack;
    item->BasisProperty = 81;
    item->UpgradingBasisProperty = 12;
    item->EnchantCoefficient = 1.5;
    item->EnchantLevel = 2;
    item->EnchantValue = 40;
    item->MaxAdditionalCount = 2;
    const auto attribute = Create<TEquipmentAppendAttribute>();
    attribute->Category = CONST_COMMON::BASEATTRIBUTENAME_CritRate;
    attribute->Value = 333;
    attribute->Divisor = 10000;
    attribute->Percentage = 1;
    item->AppendAttributes.Add(attribute);
    item->WeaponSkillID = 3;
    item->WeaponSkillName = u"Corte Duplo"_s;
    item->WeaponSkillDesc = u"Às vezes ataca duas vezes seguidas."_s;
    item->HoleCount = 3;
    const auto gem = Create<TAppliance>();
    gem->Name = u"Rubi"_s;
    gem->Description = u"Força +10"_s;
    item->GiftedStoneItems.Add(gem);
    item->DigHoleNum = 4;
    item->SuitCount = 4;
    item->SuitData.Name = u"Raposa"_s;
    item->SuitData.MaxCount = 6;
    for (const quint32 pieces : {2, 4, 6}) {
        const auto effect = Create<Inventories::TSuitEffect>();
        effect->SuitQuantity = pieces;
        effect->Category = {CONST_COMMON::BASEATTRIBUTENAME_Speed};
        effect->Value = {u"0.05"_s};
        effect->Percentage = {1};
        item->SuitData.SuitEffects.Add(effect);
    }
    Tips->ShowItem(*item);
    EXPECT_EQ(Texts().join(u'\n'), u""_s);
    TheStage().Snapshot().save(qEnvironmentVariable("SNAPSHOT", u"/dev/null"_s), "PNG");
}
} // namespace
