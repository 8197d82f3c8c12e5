/*
 * Shows items, hints, help texts, forbidden skills and soul formations through TOverlayers and
 * reads back what the player would see. The tips are children of Root: Shown collects the visible
 * ones in stacking order, and Texts lists colour and wording of the topmost. Tests fill an item or
 * a table row, show it and compare those lists, so the order of the lines and their colours are
 * part of what is checked. A tip for the same item is drawn again when something in it changes,
 * and several tests rely on that. Tips hidden by HideHint or replaced by another kind need some
 * frames to fade before they no longer count as shown.
 */
#include "Rendering/Overlayers/TOverlayers.h"

#include "Foundation/Common/THint.h"
#include "Foundation/Painters/TPainterText.h"
#include "Lobby.h"
#include "Logics/DatebaseVO/VO/ArtifactRows.h"
#include "Logics/DatebaseVO/VO/DungeonRows.h"
#include "Logics/DatebaseVO/VO/EquipRows.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/JadeRows.h"
#include "Logics/DatebaseVO/VO/OrnamentRows.h"
#include "Logics/DatebaseVO/VO/SkillRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/Inventories/TEquipment.h"
#include "Logics/Taboo/TabooDataCell.h"
#include "Rendering/Overlayers/TOverlayer.h"
#include "Tables.h"

using namespace CONST_INVENTORY;

namespace {
struct TOverlayersTest : Lobby {
    const Ref<TOverlayers> Tips = Create<TOverlayers>(Root.Get());
    // Those that show, from the lowest to the topmost.
    QList<TOverlayer*> Shown() {
        QList<TOverlayer*> shown;
        // The order of the children is the stacking order, so last() is the topmost tip. The cast
        // passes over children that are no tips, such as the button that one test adds to Root.
        for (int i = 0; i < Root->Count(); ++i)
            if (auto* tip = dynamic_cast<TOverlayer*>(Root->ChildAt(i)); tip && tip->Visible()) shown << tip;
        return shown;
    }
    // The texts of the topmost in the order in which they stand, "colour text", without what begins a colour.
    QStringList Texts() {
        QStringList texts;
        // last() must not be called on an empty list, so without a tip there are no texts.
        if (Shown().isEmpty()) return texts;
        // Only direct children are read, not texts nested deeper. The mask drops the alpha byte,
        // and the hexadecimal number has no leading zeros: 0xFF0096FF reads "96ff" and 0xFF00FFFF
        // reads "ffff".
        for (int i = 0; i < Shown().last()->Count(); ++i)
            if (auto* text = dynamic_cast<TPainterText*>(Shown().last()->ChildAt(i)); text && text->Visible())
                texts << QString::number(text->Font().Color() & 0xFFFFFF, 16) + u" "_s + text->Text();
        return texts;
    }
    // A template because equipment and other goods both take these fields. Tests overwrite single
    // values afterwards, so the expected level 20, the name's colour and the prices come from here
    // unless a test says otherwise.
    template <class Item> static void SetUp(Item& item, quint32 category, quint32 second, const QString& name) {
        item.Category = category;
        item.CategorySecond = second;
        item.IDTemplate = 7;
        item.Name = name;
        item.Quality = 3;
        item.RequirementLevel = 20;
        // Equipment shows the sum of both values without its fraction: 120 + 30.5 = 150.5 reads
        // 150. Other goods show the 120 alone.
        item.SellValue = 120;
        item.SellingValue = 30.5;
    }
};

TEST_F(TOverlayersTest, Equipment) {
    const auto item = Create<TEquipment>(1, 2);
    SetUp(*item, CATEGORY_Equipment, CATEGORYSECOND_Weapon, u"Espada da Raposa"_s);
    // Careers 1 and 3 give the two names in the class line; 99 has no name and adds nothing.
    item->RequirementCareer = {1, 3, 99};
    item->UpgradingLevel = 5;
    item->BasisPropertyCategory = CONST_COMMON::BASEATTRIBUTENAME_NearAttack;
    item->BasisProperty = 81;
    item->UpgradingBasisProperty = 12;
    item->EnchantCoefficient = 1.5;
    item->EnchantLevel = 2;
    item->EnchantValue = 40;
    // Two attributes are possible and one is added below, so the tip fills up with one line for an
    // attribute not yet revealed.
    item->MaxAdditionalCount = 2;
    const auto attribute = Create<TEquipmentAppendAttribute>();
    attribute->Category = CONST_COMMON::BASEATTRIBUTENAME_CritRate;
    // 333 / 10000 is 3.33 percent, which the tip shows with one decimal as +3.3%.
    attribute->Value = 333;
    attribute->Divisor = 10000;
    attribute->Percentage = 1;
    item->AppendAttributes.Add(attribute);
    item->WeaponSkillID = 3;
    item->WeaponSkillName = u"Corte Duplo"_s;
    item->WeaponSkillDesc = u"Às vezes ataca duas vezes seguidas."_s;
    // The tip puts two holes on a line and writes Vazio for one without a stone.
    item->HoleCount = 3;
    const auto gem = Create<TAppliance>();
    gem->Name = u"Rubi"_s;
    gem->Description = u"Força +10"_s;
    item->GiftedStoneItems.Add(gem);
    item->DigHoleNum = 4;
    // Four pieces are worn, so the effects for 2 and 4 are lit and the one for 6 is grey. Each
    // value of 0.05 is marked as a percentage and reads 5%.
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
    EXPECT_EQ(Texts(), QStringList({
                           u"96ff Espada da Raposa"_s,
                           u"cbcb67 +5"_s,
                           u"cbcb67 Nível: 20"_s,
                           u"cbcb67 Tipo: Arma"_s,
                           u"cbcb67 Classe: Ninjutsu  Genjutsu  "_s,
                           u"96ff Encantamento Nv.2"_s,
                           u"96ff Atributos do encantamento +40"_s,
                           u"cbcb67 Ataque Físico +81 (+12)"_s,
                           u"ffffff Atributos extras: "_s,
                           u"66ff00 Tx. de Crítico +3.3%"_s,
                           u"ffff Ainda não revelado"_s,
                           u"cbcb67 Habilidade da arma: Corte Duplo\nÀs vezes ataca duas vezes seguidas."_s,
                           u"ffffff Gemas:"_s,
                           u"fed36a Rubi Força +10 | Vazio"_s,
                           u"fed36a Vazio | Vazio"_s,
                           u"fed36a  "_s,
                           u"fed36a  "_s,
                           u"cbcb67 Orifícios extras: 0/4"_s,
                           u"ffffff Conjunto Raposa (4/6)"_s,
                           u"fed36a 2 peças: Velocidade+5%\t"_s,
                           u"fed36a 4 peças: Velocidade+5%\t"_s,
                           u"808080 6 peças: Velocidade+5%\t"_s,
                           u"ffff00 Preço de venda: 150"_s,
                       }));

    // The grade of the pieces counts in a suit that has several.
    AddRow<TBaseEquip>(7)->SuitIds = {1, 2};
    // The row for template 7 now names two suits. With that, SuitObject decides what is lit: the 1
    // for two pieces keeps that effect, while the 0 for four turns it grey although SuitCount is
    // still 4.
    item->SuitID = 2;
    item->SuitObject = {{2, 1}, {4, 0}};
    // The item is the same object as before, so the tip must see the change even in a stone set
    // into it.
    gem->IDTemplate = 9; // it notices
    Tips->ShowItem(*item);
    EXPECT_EQ(Texts().filter(u"fed36a"_s).filter(u"peças"_s), QStringList{u"fed36a 2 peças: Velocidade+5%\t"_s});

    // Sections that it has nothing for are gone.
    const auto plain = Create<TEquipment>(1, 3);
    SetUp(*plain, CATEGORY_Medals, CATEGORYSECOND_MiddleArmy, u"Medalha"_s);
    // The second item is the worn one to compare with. It gets a tip of its own above the first
    // and touching its right edge, so Texts reads the worn sword here and not the medal.
    Tips->ShowItem(*plain, item);
    ASSERT_EQ(Shown().size(), 2);
    EXPECT_TRUE(Texts()[0].endsWith(u" [Equipado] Espada da Raposa"_s));
    EXPECT_EQ(Shown()[1]->X(), Shown()[0]->BoundsSubstrate().XEnd());
}

TEST_F(TOverlayersTest, RequiredLevel) {
    const auto item = Create<TEquipment>();
    SetUp(*item, CATEGORY_Equipment, CATEGORYSECOND_Weapon, u"Espada"_s);
    const auto goods = Create<TAppliance>();
    SetUp(*goods, CATEGORY_Normal, 1, u"Pergaminho"_s);
    // Returns what follows "Nível: ". The level is the second text only as long as the item has no
    // upgrade, since a "+5" line would come before it. Raising the template number keeps two calls
    // in a row from showing the same item.
    const auto text = [&](TInventory& shown, quint32 level) {
        shown.RequirementLevel = level;
        ++shown.IDTemplate;
        Tips->ShowItem(shown);
        return Texts()[1].section(u": "_s, 1);
    };
    // For equipment, levels up to 120 stand as they are. Beyond that the number in brackets is the
    // level less 120, and RI goes up at 171 and 221: 170 gives 1 RI Nv.50, 171 gives 2 RI Nv.51.
    // Above 1000 the thousands are the RI and the rest is the level, so 1001 gives 1 RI Nv.1.
    for (const auto& [level, expected] : QList<std::pair<quint32, QString>>{{120, u"120"_s},
                                                                            {121, u"121 (1 RI Nv.1)"_s},
                                                                            {170, u"170 (1 RI Nv.50)"_s},
                                                                            {171, u"171 (2 RI Nv.51)"_s},
                                                                            {220, u"220 (2 RI Nv.100)"_s},
                                                                            {221, u"221 (3 RI Nv.101)"_s},
                                                                            {1000, u"1000 (3 RI Nv.880)"_s},
                                                                            {1001, u"1 RI Nv.1"_s}})
        EXPECT_EQ(text(*item, level), expected);
    // Goods have no brackets, and they split into thousands and rest from 1000 itself, not from
    // 1001: 2150 gives 2 RI Nv.150. In 18100712 the last digits split into 7 and 12, which are
    // shown one higher and one lower, as 8 - 11.
    for (const auto& [level, expected] : QList<std::pair<quint32, QString>>{{999, u"999"_s},
                                                                            {1000, u"1 RI Nv.0"_s},
                                                                            {2150, u"2 RI Nv.150"_s},
                                                                            {18100000, u"1 - -1"_s},
                                                                            {18100712, u"8 - 11"_s}})
        EXPECT_EQ(text(*goods, level), expected);
}

TEST_F(TOverlayersTest, Accessory) {
    // Found by the suit, in the order of their numbers.
    for (const quint32 piece : {8, 7, 9, 17, 18}) {
        const auto row = AddRow<TBaseEquip>(piece);
        row->SuitIds[0] = piece == 9 ? 3 : 2;
        row->EightsuitIds[0] = 6;
        AddRow<TArticle>(piece)->Name = u"Peça "_s + QString::number(piece);
    }
    // The value is no percentage and loses its fraction without rounding: 12.7 reads +12.
    AddRow<TSuit>(2)->SuitEffects = {{2, {CONST_COMMON::BASEATTRIBUTENAME_Power}, {u"12.7"_s}, {0}, {}}};
    // The three empty effects before the one for eight pieces must leave no lines in the tip. 0.08
    // is marked as a percentage and reads 8%.
    AddRow<TSuit>(6)->SuitEffects = {
        {}, {}, {}, {8, {CONST_COMMON::BASEATTRIBUTENAME_HurtRate}, {u"0.08"_s}, {1}, {u"Juntas."_s}}};
    // Matched by template 7 and upgrade level 3, this row supplies the (+40) behind the item's own
    // +25.
    const auto build = AddRow<TOrnamentBuildConsume>(1);
    build->AccessoryId = 7;
    build->AccessoryLevel = 3;
    build->AddValue = 40;

    const auto item = Create<TEquipment>(1, 2);
    SetUp(*item, CATEGORY_Accessories, CATEGORYSECOND_Jade, u"Jade da Lua"_s);
    item->UpgradingLevel = 3;
    item->BasisPropertyCategory = CONST_COMMON::BASEATTRIBUTENAME_Agility;
    item->BasisProperty = 25;
    item->SuitID = 2;
    item->SuitCount = 1;
    item->SuitData.Name = u"Lua Nova"_s;
    item->SuitData.MaxCount = 2;
    // Piece 7 is worn and lit, piece 8 is grey. With one of two pieces the suit's effect stays
    // grey as well.
    item->SuitMemberId = {7};
    Tips->ShowItem(*item);
    EXPECT_EQ(Texts(), QStringList({
                           u"96ff Jade da Lua"_s,
                           u"cbcb67 +3"_s,
                           u"cbcb67 Nível: 20"_s,
                           u"cbcb67 Tipo: Jade"_s,
                           u"cbcb67 Agilidade +25 (+40)"_s,
                           u"ffffff Conjunto Lua Nova (1/2)"_s,
                           u"fed36a Peça 7"_s,
                           u"808080 Peça 8"_s,
                           u"808080 Efeito de 2 peças:\nForça+12"_s,
                           u"808080 Efeito de 8 peças:\nTx. de dano+8%\nJuntas."_s,
                           u"ffff00 Preço de venda: 150"_s,
                       }));

    item->SuitCount = 2;
    item->EightSuitObject = {{8, 0}};
    // SuitMemberId still names piece 7, yet with this flag off its line turns grey. The flag
    // belongs to this test's own Tips, so it need not be set back.
    Tips->IsMeOrOthers = false; // no worn pieces
    Tips->ShowItem(*item);
    EXPECT_EQ(Texts().filter(u"fed36a"_s).size(), 2);
    EXPECT_TRUE(Texts().contains(u"808080 Peça 7"_s));

    // Template 18 makes the tip list the pair 17 and 18 instead of 7 and 8, though the suit is the
    // same.
    item->IDTemplate = 18; // of a better pair
    Tips->ShowItem(*item);
    EXPECT_TRUE(Texts().contains(u"808080 Peça 17"_s));
}

TEST_F(TOverlayersTest, TreasuresAndGoods) {
    const auto treasure = Create<TEquipment>(1, 2);
    SetUp(*treasure, CATEGORY_Treasure, CATEGORYSECOND_TreasureAgile, u"Talismã do Vento"_s);
    treasure->Description = u"O vento sopra a favor de quem o carrega."_s;
    // No property category is set here: the heading Agilidade comes from the treasure's second
    // category, and this value follows on its own line.
    treasure->BasisProperty = 30;
    Tips->ShowItem(*treasure);
    EXPECT_EQ(Texts(), QStringList({
                           u"96ff Talismã do Vento"_s,
                           u"cbcb67 Nível: 20"_s,
                           u"cbcb67 Tipo: Agilidade"_s,
                           u"ffffff Agilidade:"_s,
                           u"cbcb67 +30"_s,
                           u"ffffff O vento sopra a favor de quem o carrega."_s,
                           u"ffff00 Preço de venda: 150"_s,
                       }));

    const auto goods = Create<TAppliance>(1, 3);
    SetUp(*goods, CATEGORY_Normal, 1, u"Pergaminho"_s);
    // "%n" in a description stands for a line break.
    goods->Description = u"Um mapa%nda vila."_s;
    Tips->ShowItem(*goods);
    // Goods and equipment use different overlayers, so both are visible until the treasure's tip
    // has faded. Counting earlier would find two.
    Frames(11); // the other one fades out
    ASSERT_EQ(Shown().size(), 1);
    const double height = Shown()[0]->Height();
    // The countdown has to be running and updated before the tip is shown. 90 seconds read
    // 00:01:30, and the added line must make the background taller than the height kept above.
    goods->TimingCategory = TIMINGCATEGORY_Pick;
    goods->SetTimingState(TIMINGSTATE_Started);
    goods->SetTempTimingTime(90);
    goods->TimingUpdate();
    Tips->ShowItem(*goods);
    EXPECT_EQ(Texts(), QStringList({
                           u"96ff Pergaminho"_s,
                           u"cbcb67 Nível: 20"_s,
                           u"ffffff Descrição:"_s,
                           u"cbcb67 Um mapa\nda vila."_s,
                           u"ffff00 Preço de venda: 120"_s,
                           u"ffffff Expira em 00:01:30"_s,
                       }));
    EXPECT_GT(Shown()[0]->Height(), height);
}

TEST_F(TOverlayersTest, ArtifactsAndMasterStonesTellHowTheyGrow) {
    AddTable<TLostsacredGenerate>(u"LostsacredGenerate"_s);
    AddTable<TLostsacredUpgrade>(u"LostsacredUpgrade"_s);
    AddTable<TMasterStone>(u"MasterStone"_s);
    const auto mirror = Create<TEquipment>(1, 2);
    SetUp(*mirror, CATEGORY_Treasure, CATEGORYSECOND_TreasurePower, u"Espelho dos Sonhos"_s);
    mirror->IDTemplate = 14200401;
    mirror->UpgradingLevel = 2;
    const auto talisman = Create<TEquipment>(1, 3);
    SetUp(*talisman, CATEGORY_Treasure, CATEGORYSECOND_TreasurePower, u"Talismã da Força"_s);
    // The mirror is passed as the worn item, so its tip is on top and the texts checked are its
    // own. At upgrade level 2 the line for that level is lit and the one for level 3 is grey.
    Tips->ShowItem(*talisman, mirror);
    ASSERT_EQ(Shown().size(), 2);
    EXPECT_TRUE(Texts().contains(u"fed36a Nível 2: Força +100"_s)) << Texts().join(u'\n').toStdString();
    EXPECT_TRUE(Texts().contains(u"808080 Nível 3: Força +150"_s));

    const auto ruby = Create<TAppliance>(1, 4);
    SetUp(*ruby, CATEGORY_Gem, 1, u"Rubi Mestre"_s);
    ruby->IDTemplate = 14100204;
    // The item supplies the 15; the 40 needed for the next step comes from the MasterStone table.
    ruby->CurJadeExp = 15;
    Tips->ShowItem(*ruby);
    EXPECT_TRUE(Texts().contains(u"cbcb67 Experiência: 15/40"_s));
    EXPECT_TRUE(Texts().contains(u"808080 O selo está fechado."_s));
    ruby->CurUnlock = 1; // it notices
    Tips->ShowItem(*ruby);
    EXPECT_TRUE(Texts().contains(u"fed36a O selo está aberto."_s));
}

TEST_F(TOverlayersTest, Hints) {
    THint hint;
    hint.SetCaption(u"Clique%npara abrir"_s);
    Tips->ShowHint(hint);
    EXPECT_EQ(Texts(), QStringList{u"ffdc51 Clique\npara abrir"_s});
    // The hint itself stays the same; the second argument alone must be enough to have it drawn
    // again, now in white instead of the usual yellow.
    Tips->ShowHint(hint, 0);
    Tips->ShowHint(hint, 7);
    EXPECT_EQ(Texts(), QStringList{u"ffffff Clique\npara abrir"_s});

    hint.SetContent(u"<b>Ajuda</b><br>Duas linhas"_s);
    // Help shows the content instead of the caption and hands its markup on to the painter
    // unchanged.
    Tips->ShowHelp(hint);
    EXPECT_EQ(Texts(), QStringList{u"ffdc51 <b>Ajuda</b><br>Duas linhas"_s});
    // Items and hints are hidden separately, so this must leave the help alone even after the time
    // that a fade takes.
    Tips->HideItem();
    Frames(11);
    EXPECT_EQ(Shown().size(), 1);
    Tips->HideHint();
    // Showing the help during its fade has to stop the fade. Otherwise the frames that follow
    // would still carry it away, or leave it half transparent.
    Tips->ShowHelp(hint); // back before it was gone
    Frames(11);
    EXPECT_EQ(Shown().size(), 1);
    EXPECT_EQ(Shown()[0]->Alpha(), 1);
    Tips->HideHint();
    Frames(11);
    EXPECT_TRUE(Shown().isEmpty());
    // Hiding when nothing shows, and a help without any text, must both leave the stage empty.
    Tips->HideHint();
    Tips->ShowHelp({});
    Frames();
    EXPECT_TRUE(Shown().isEmpty());
}

TEST_F(TOverlayersTest, StandsBesideThePointerWithinTheStage) {
    THint hint;
    hint.SetCaption(u"Uma dica"_s);
    // The pointer moves first, because the tip takes its place from it when it is shown.
    const auto place = [&](QPointF pointer) {
        TheStage().PointerMove(pointer);
        Tips->ShowHint(hint);
        return Shown().last()->BoundsSubstrate();
    };
    // The size depends on the font, so it is measured once and not written down as a number.
    const TBounds size = place({100, 300});
    // The tip starts 20 to the right of the pointer, at 100 + 20 = 120, and level with it.
    EXPECT_EQ(place({100, 300}), TBounds(120, 300, size.Width(), size.Height()));
    // Placed as usual it would start at 1220. Near the right its right edge is at 1200 instead,
    // and near the bottom its lower edge is at 640.
    EXPECT_EQ(place({1200, 300}).XEnd(), 1200);
    EXPECT_EQ(place({100, 640}).YEnd(), 640);
}

TEST_F(TOverlayersTest, AHelpButtonShowsItsTextAsLongAsThePointerIsOverIt) {
    AddRow<TSystemLanguage>(70170051)->Desc = u"Feras <b>invocadas</b>"_s;
    const auto button = Create<DisplayContainer>();
    button->Graphics().BeginFill(Qt::red);
    // The painted square from 100 to 140 is what the pointer can hit: 110 and 130 lie on it, 300
    // does not.
    button->Graphics().DrawRect(100, 100, 40, 40);
    Root->AddChild(button);
    Tips->Tools_Help(button, 70170051);
    TheStage().PointerMove({110, 110});
    EXPECT_EQ(Texts(), QStringList{u"ffdc51 Feras <b>invocadas</b>"_s});
    TheStage().PointerMove({130, 120});
    // The tip follows the pointer while it stays on the button: 130 + 20 = 150.
    EXPECT_EQ(Shown()[0]->X(), 150);
    TheStage().PointerMove({300, 300});
    Frames(11);
    EXPECT_TRUE(Shown().isEmpty());
    TheStage().PointerMove({110, 110});
    // The click takes the help away although the pointer has not left the button.
    TheStage().ClickAt({110, 110}); // which changes what it told
    Frames(11);
    EXPECT_TRUE(Shown().isEmpty());
}

TEST_F(TOverlayersTest, ForbiddenSkillsAndSoulFormations) {
    const auto config = AddRow<TTabooConfig>(5);
    config->Name = u"Selo Proibido"_s;
    config->Description = u"Custa%tcaro."_s;
    const auto cell = Create<TabooDataCell>();
    // A cell that was given no number has nothing to show and must not open an empty tip.
    Tips->ShowTaboo(cell); // without a row
    EXPECT_TRUE(Shown().isEmpty());
    cell->SetValueById(5);
    Tips->ShowTaboo(cell);
    EXPECT_EQ(Texts(), QStringList({u"96ff Selo Proibido"_s, u"ffff00 Custa\ncaro."_s}));
    // Unlike HideHint this takes effect at once, so no frames are run before the check.
    Tips->Hide();
    EXPECT_TRUE(Shown().isEmpty());

    // "%0" is the place for the level, so 10 gives "Nível 10:" before the name of the skill.
    AddRow<TSystemLanguage>(70101032)->Desc = u"Nível %0:"_s;
    for (const quint32 skill : {1, 2}) {
        const auto row = AddRow<TSkillConfig>(skill);
        row->Name = u"Golpe "_s + QString::number(skill);
        row->Desc = u"Fere%n muito."_s;
    }
    const auto formation = AddRow<TSoulArray>(3);
    formation->name = u"Garra"_s;
    formation->levelDescription = u"4"_s;
    // Each pair is a level and the number of a skill: level 10 brings skill 2 and level 20 brings
    // skill 1. Skill 99 has no row, so its pair leaves no trace in the text.
    formation->active = u"[[10,2],[20,1],[30,99]]"_s;
    Tips->ShowSoulFormation(formation, u"Kuro"_s);
    EXPECT_EQ(Texts(), QStringList({u"fe0000 Kuro"_s, u"ffdc51 Garra\nNível: 4\n"_s,
                                    u"68ff02 \nNível 10: Golpe 2\nFere muito.\n\nNível 20: Golpe 1\nFere muito.\n"_s}));
    // Without an owner's name its line is missing altogether, and the formation's text comes
    // first.
    Tips->ShowSoulFormation(formation, {}); // nobody's
    EXPECT_EQ(Texts().first(), u"ffdc51 Garra\nNível: 4\n"_s);
}
} // namespace
