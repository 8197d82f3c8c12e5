/*
 * Covers the emblem window: its bonuses, wearing and unlocking emblems, raising the ring's level,
 * and uploading a picture of the player's own. The fixture loads the tables first, then opens the
 * window and answers its request with Infor, so each test starts from a filled list. Boxes are
 * clicked by their place on the stage, and the requests they cause are taken from the scripted
 * server. The drawing test also runs a small web server to receive the picture.
 */
#include "Processors/Game/Lobby/Growth/Emblem/TProcessorEmblem.h"

#include "Lobby.h"
#include "Logics/Agent/TParametersCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/AlbumRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/Inventories/TInventory.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Windows/TUIWindowPromptFrame.h"
#include "Resources/Strings/STRING_EMBLEM.h"
#include "Tables.h"
#include "devserver/WebServer.h"

#include <QClipboard>
#include <QGuiApplication>
#include <QTemporaryDir>

using namespace CONST_NETWORK;

namespace {
struct TProcessorEmblemTest : Lobby {
    // These are places in the first tab, not emblem numbers: the player's own is emblem 4 and
    // fourth in the data, but third in the list.
    enum : int { BOX_Leaf, BOX_Moon, BOX_Own }; // the ring has a tab of its own
    TProcessorEmblemTest() {
        AddTable<TSystemLanguage>(u"SystemLanguage"_s);
        AddTable<TConfigValue>(u"ConfigValue"_s);
        AddTable<TEmblem>(u"Emblem"_s);
        AddTable<TEmblemRing>(u"EmblemRing"_s);
        // One emblem for each case: unlocked, ready to be unlocked, locked with a reason to tell,
        // and the player's own, which is unlocked but has no name yet.
        Infor.EmblemDatas = {{1, 1, TEmblemData::UNLOCK, u"Folha"_s, {}, {}},
                             {2, 1, TEmblemData::CANLOCK, u"Lua"_s, u"Nv. 30"_s, {}},
                             {3, 3, TEmblemData::LOCK, u"Anel"_s, {}, u"Falta um anel."_s},
                             {4, 2, TEmblemData::UNLOCK, {}, {}, {}}};
        Infor.EmblemNum = 2;
        Infor.RingId = 2;
        Infor.RingExp = 150;
        Window = Open<TProcessorEmblem>(u"-Emblem"_s);
        TheServer.Take(PACKETID_CS_Emblem_Info_Req);
        Show();
    }
    // On each info the window sends two requests for what is worn, EmblemId first and Currid
    // second. Both are taken here, or they would disturb the next check for silence.
    void Show() {
        TheServer.Answer(*Window, PACKETID_SC_Emblem_Info_Ret, Infor);
        for (const qint32 worn : {Infor.EmblemId, Infor.Currid})
            EXPECT_EQ(TheServer.Take<qint32>(PACKETID_CS_Emblem_Set_Req), worn);
    }
    // A part of a box, by its place among those that show.
    void ClickBox(int index, const QString& part = {}) {
        // The boxes sit in the first child of the list's last child. The casts are to references,
        // so a changed layout throws std::bad_cast instead of clicking elsewhere.
        auto& list = dynamic_cast<DisplayContainer&>(Part("mc_list"));
        auto& items =
            dynamic_cast<DisplayContainer&>(*dynamic_cast<DisplayContainer&>(*list.Children().back()).ChildAt(0));
        auto& box = dynamic_cast<DisplayContainer&>(*items.ChildAt(index));
        const DisplayNode& node = part.isEmpty() ? box : *box.Part(part);
        const QRectF place = node.BoundsIn(&TheStage());
        TheStage().ClickAt(part.isEmpty() ? place.topLeft() + QPointF(10, 10) : place.center());
    }
    TEmblemInfor Infor;
    Ref<TProcessorEmblem> Window;
};

TEST_F(TProcessorEmblemTest, WhatIsUnlockedStrengthens) {
    EXPECT_EQ(Text("TF_Amount"), u"2"_s);
    EXPECT_EQ(Text("MC_BonusAttribute_0/TF_AttriValue"), u"10"_s);
    EXPECT_EQ(Text("MC_BonusAttribute_1/TF_AttriValue"), u"20"_s);
    EXPECT_EQ(Text("TF_Level"), u"Classe 1, Nv. 2"_s);
    // RingExp is the total of 150. This level starts at 100, which leaves 50 of the 200 it needs.
    EXPECT_EQ(Text("TF_EXP"), u"50/200"_s); // of this level
    EXPECT_EQ(Text("MC_Attribute_0/TF_AttriValue"), u"20 -> 30"_s);
    TheServer.Answer(*Window, PACKETID_SC_Emblem_Upgrade_Ret, 0, 6, 1500);
    // At ring 6 the text is a single value, with no arrow to a next one.
    EXPECT_EQ(Text("MC_Attribute_0/TF_AttriValue"), u"60"_s);
    // Fractions are written as percentages, so 0.05 and 0.06 become 5% and 6%.
    EXPECT_EQ(TProcessorEmblem::AttributeFormat(0, 0.05, 0.06), u"5% —> 6%"_s);
    TProcessorEmblem::TAttributes sum{{4, 10}};
    // Attribute 4 is there already and grows from 10 to 15; attribute 1 is new and comes in with
    // its 3.
    TProcessorEmblem::MergeAddAttribute(sum, Value::FromJson(u"[[1,3],[4,5]]"_s).AsList());
    EXPECT_EQ(sum, (TProcessorEmblem::TAttributes{{4, 15}, {1, 3}}));
}

TEST_F(TProcessorEmblemTest, EmblemsAreUnlockedAndWorn) {
    ClickBox(BOX_Leaf);
    EXPECT_EQ(TheServer.Take<qint32>(PACKETID_CS_Emblem_Set_Req), 1);
    TheServer.Answer(*Window, PACKETID_SC_Emblem_Set_Ret, 1);
    EXPECT_GT(Part("FEmblemBox/pos").Width(), 0);
    ClickBox(BOX_Moon); // he doesn't have it
    EXPECT_TRUE(TheServer.Silent());
    ClickBox(BOX_Moon, u"MC_Lock"_s);
    Agree();
    EXPECT_EQ(TheServer.Take<qint32>(PACKETID_CS_Emblem_Unlock_Req), 2);
    // A changed copy goes back as the server's answer. Only with it does a click on the box ask to
    // wear the moon.
    TEmblemData moon = Infor.EmblemDatas[1];
    moon.Unlock = TEmblemData::UNLOCK;
    TheServer.Answer(*Window, PACKETID_SC_Emblem_Unlock_Ret, 0, moon);
    ClickBox(BOX_Moon);
    EXPECT_EQ(TheServer.Take<qint32>(PACKETID_CS_Emblem_Set_Req), 2);
    Run();
    Click("mc_tab_1");
    // The ring is alone in its tab, hence place 0. Its lock only tells the reason from the data,
    // where the moon's lock asked a question.
    ClickBox(0, u"MC_Lock"_s);
    EXPECT_EQ(TakeTold(), u"~Falta um anel."_s);
    TheServer.Answer(*Window, PACKETID_SC_Emblem_Set_Ret, 3); // a ring
    // Neither a ring nor an unknown number may clear the picture of the worn emblem.
    TheServer.Answer(*Window, PACKETID_SC_Emblem_Set_Ret, 99);
    EXPECT_GT(Part("FEmblemBox/pos").Width(), 0);
}

TEST_F(TProcessorEmblemTest, TheLevelGrowsWithItems) {
    Click("BTN_upgrade");
    EXPECT_EQ(TakeTold(), u"~Falta o item para subir de nível."_s);
    const auto essence = Create<TInventory>();
    essence->IDTemplate = 14100114;
    essence->Quantity = 3;
    SLogicsCore->Character()->Appliances().Add(essence);
    Click("BTN_upgrade");
    const auto prompt = Shown<TUIWindowPromptFrame>();
    // He asks for 7 but owns 3, so the prompt holds the count to 3.
    prompt->SetCount(7);
    Click(*prompt->ButtonOK());
    EXPECT_EQ(TheServer.Take<qint32>(PACKETID_CS_Emblem_Upgrade_Req), 3);
}

TEST_F(TProcessorEmblemTest, ThePlayerDrawsHisOwn) {
    WebServer web;
    QByteArray kept;
    QString name;
    web.Post(u"emblema/imagem/"_s, [&](const QHttpServerRequest& request, const QString& file) {
        name = file;
        kept = request.body();
        return WebAnswer{};
    });
    // The picture goes to a path below cdnRoot, so this has to point at the local server before he
    // confirms.
    SParametersCore->CoerceProperties({{u"cdnRoot"_s, web.Address() + u"conteudo/"_s}});
    SLogicsCore->Character()->Coerce(7, 1);
    ClickBox(BOX_Own); // it has no name yet
    EXPECT_TRUE(TheServer.Silent());
    ClickBox(BOX_Own, u"BTN_Add"_s);
    Click("MC_Editor/BTN_Ok");
    EXPECT_EQ(TakeTold(), u"~"_s + STRING_EMBLEM::STRING_NoPicture);
    // The picture is twice as wide as it is high, to show that it ends up as a square of 48 by 48.
    QImage drawn(200, 100, QImage::Format_RGB32);
    drawn.fill(Qt::red);
    const QTemporaryDir folder;
    drawn.save(folder.filePath(u"meu.png"_s));
    const QByteArray home = qgetenv("HOME");
    // The file chooser starts in the home folder. HOME points at the temporary folder for this one
    // click and is put back at once.
    qputenv("HOME", folder.path().toUtf8());
    Click("MC_Editor/BTN_Choose");
    qputenv("HOME", home);
    Click("MC_Files/mc_files/1/BTN_Open"); // after the way up
    EXPECT_FALSE(Part("MC_Files").Visible());
    EXPECT_EQ(Part("MC_Editor/MC_Preview").Width(), 48);
    QGuiApplication::clipboard()->setImage(drawn);
    Click("MC_Editor/BTN_Paste");
    Type("MC_Editor/TF_Name", u"Meu"_s);
    Click("MC_Editor/BTN_Ok");
    Agree();
    // The name is sent only after the upload, so once a request is there, name and kept have been
    // filled by the web server.
    EXPECT_TRUE(WaitUntil([&] { return !TheServer.Silent(); }));
    // The first part joins the two numbers of the character: 1 * 4294967296 + 7 = 4294967303. The
    // 4 is the emblem.
    EXPECT_EQ(name, u"4294967303_4.png"_s);
    EXPECT_EQ(QImage::fromData(kept).size(), QSize(48, 48));
    const auto named = TheServer.Take<TEmblemName>(PACKETID_CS_Emblem_Update_Req);
    EXPECT_EQ(named.Name, u"Meu"_s);
    // The echoed name makes the emblem usable: the same click that sent nothing before now asks to
    // wear it.
    TheServer.Answer(*Window, PACKETID_SC_Emblem_Update_Ret, named);
    ClickBox(BOX_Own);
    EXPECT_EQ(TheServer.Take<qint32>(PACKETID_CS_Emblem_Set_Req), 4);
}
} // namespace
