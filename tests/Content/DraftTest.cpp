#include "content/Draft.h"

#include "Content/Folder.h"
#include "Game.h"
#include "Platform/Display/Module.h"
#include "Platform/Display/SimpleButton.h"
#include "Platform/Display/TextField.h"
#include "Platform/Display/TimelineClip.h"
#include "content/Modules.h"

namespace {
class Draft : public Game {};

TEST_F(Draft, WhatAScreenLacksBecomesAFileThatHasIt) {
    const Folder files;
    const QString asked = files.Path() + u"/asked.txt"_s;
    qputenv("CONTENT_DRAFTS", asked.toUtf8());
    const Ref<DisplayNode> empty = SModules->Make(u"MC_Mail"_s);
    // The variable has done its work once Make has run: the window goes on making and listing
    // parts without it.
    qunsetenv("CONTENT_DRAFTS");
    auto& window = dynamic_cast<DisplayContainer&>(*empty);
    // Rows 0 to 5 are asked for, so the draft has to end at MC_Item_5.
    for (int i = 0; i < 6; ++i) {
        DisplayNode* row = SModules->Missing(window, u"MC_Item_%1"_s.arg(i), u"clip"_s);
        SModules->Missing(dynamic_cast<DisplayContainer&>(*row), u"TF_Name"_s, u"text"_s);
    }
    SModules->Missing(window, u"TF_CDK"_s, u"input"_s);
    SModules->Missing(window, u"BTN_Reward"_s, u"button"_s);
    SModules->Missing(window, u"BTN_Close"_s, u"simple"_s);

    QFile list(asked), skins(u"content/skins.svg"_s);
    ASSERT_TRUE(list.open(QIODevice::ReadOnly) && skins.open(QIODevice::ReadOnly));
    files.Write(u"skins.svg"_s, QString::fromUtf8(skins.readAll()));
    files.Write(u"modules/Lobby/07000038-Mail/MC_Mail.svg"_s,
                DraftClass(u"MC_Mail"_s, QString::fromUtf8(list.readAll()).split(u'\n', Qt::SkipEmptyParts)));
    Skins all(files.Path());
    const Ref<DisplayNode> drafted =
        Create<Module>(Module::Pack(MakeModule(all, u"modules/Lobby/07000038-Mail"_s, {u"MC_Mail"_s})))
            ->Make(u"MC_Mail"_s);
    const auto& made = dynamic_cast<DisplayContainer&>(*drafted);
    EXPECT_TRUE(made.PartAs<TextField>(u"MC_Item_5/TF_Name"));
    EXPECT_FALSE(made.Part(u"MC_Item_6"));
    EXPECT_TRUE(made.PartAs<TextField>(u"TF_CDK")->Editable());
    // A "button" becomes a clip with four frames, while "simple" becomes a SimpleButton.
    EXPECT_EQ(made.PartAs<TimelineClip>(u"BTN_Reward")->TotalFrames(), 4);
    EXPECT_TRUE(made.PartAs<SimpleButton>(u"BTN_Close"));
}

TEST_F(Draft, OtherwiseAMissingPartIsNone) {
    EXPECT_FALSE(SModules->Make(u"MC_Mail"_s));
    EXPECT_FALSE(SModules->Missing(TheStage(), u"BTN_Close"_s, u"simple"_s));
}
} // namespace
