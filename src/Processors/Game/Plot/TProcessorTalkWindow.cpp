/*
 * Plays a conversation line by line, with a portrait and a name on either side and the text typed
 * out between clicks. SetTalkInfo() takes the lines and shows the first, and a click either
 * completes the current text or moves on through NextTalk(). After the last line EndTalk() hides
 * the scene and reports to the owner through OnEndTalk. LogicsPerform() drives the typing, so the
 * text advances just as long as that is called.
 */
#include "Processors/Game/Plot/TProcessorTalkWindow.h"

#include "Foundation/Common/TCoordinate.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/EnemyRows.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/WorldRows.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Display/BitmapNode.h"
#include "Platform/Display/Markup.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_PLOT.h"
#include "Utilities/TGameUtil.h"

namespace {
constexpr quint32 PORTRAIT_LastHero = 12101000, PORTRAIT_LastEnemy = 22100000; // then the people of the cities

template <class T> QString NameIn(quint32 identifier) {
    const auto row = FindRow<T>(identifier);
    return row ? row->Name : QString();
}

// The portrait's number range decides which table has the name: 12101000 is still a hero, 12101001
// up to 22100000 an enemy, and 22100001 a TNPC. Icon 0 stands for the player's main hero, and a
// negative icon has no name. An identifier without a row gives an empty name.
QString NameOf(qint32 icon, quint32 portrait) {
    if (icon < 0) return {};
    if (icon == 0) return SLogicsCore->Character()->MainHero()->Name;
    if (portrait > PORTRAIT_LastEnemy) return NameIn<TNPC>(portrait);
    return portrait > PORTRAIT_LastHero ? NameIn<TEnemy>(portrait) : NameIn<TBaseHero>(portrait);
}
} // namespace

void TProcessorTalkWindow::Construct(TUIComponent* parent) {
    TProcessorLobbyWindow::Construct(parent);
    const auto scene = TUtilityReflection::CreateDisplayObjectInstance(CONST_PLOT::RESOURCE_ClassName_PlotDialogt);
    // Without this check the cast below would dereference null.
    if (!scene) throw Failure(u"No module has the class "_s + CONST_PLOT::RESOURCE_ClassName_PlotDialogt);
    FScene = &dynamic_cast<DisplayContainer&>(*scene);
    FScene->SetVisible(false);
    AddChild(FScene);

    const Skin skin(FScene, this);
    ConstructSide(FLeft, skin, u"Left"_s);
    ConstructSide(FRight, skin, u"Right"_s);
    skin.Clip(u"mc_bg"_s, FBackground);
    FPrinterEffect.SetTextContains(skin.Text(u"TalkContent"_s));
    // The button is optional in the skin, which is why SetTalkInfo() tests FSkip before using it.
    if (skin.Has(u"btn_skip"_s)) skin.Button<&TProcessorTalkWindow::ButtonSkipOnClick>(u"btn_skip"_s, FSkip);

    Graphics().BeginFill(Qt::black, 0); // a click counts wherever it is
    Graphics().DrawRect(0, 0, CONST_COMMON::STAGE_Width, CONST_COMMON::STAGE_Height);
    On<&TProcessorTalkWindow::Advance>(Pointer::Click, this);
}

void TProcessorTalkWindow::ConstructSide(TSide& side, const Skin& skin, const QString& name) {
    skin.Text(name + u"Name"_s, side.Name);
    const auto portrait = Create<BitmapNode>();
    skin.Clip(name + u"Resource"_s)->AddChild(portrait);
    side.Portrait = portrait;
}

void TProcessorTalkWindow::LogicsPerform() {
    TProcessorLobbyWindow::LogicsPerform();
    FPrinterEffect.CheckTimingByFrame();
}

void TProcessorTalkWindow::Dispose() {
    for (const TSide& side : {FLeft, FRight}) TGameUtil::ShowImageByID(TGameUtil::Type_None, side.Portrait);
}

void TProcessorTalkWindow::SetTalkInfo(const QList<TDialogueLine>& lines) {
    FTalkVect = lines;
    FTalkIndex = 0;
    FScene->SetVisible(true);
    const auto level = TCharacter::GetConfigValueById(CONST_CONFIGVALUE::Plot_SkipTalkLevelLimit);
    // The limit itself is enough: with a limit of 30, level 29 has no button and level 30 has one.
    if (FSkip) FSkip->SetVisible(SLogicsCore->Character()->GetMainLevel() >= quint32(level));
    NextTalk();
}

void TProcessorTalkWindow::NextTalk() {
    // FTalkIndex points to the line that comes next, so the click after the last line ends the
    // talk, and an empty list ends it at once.
    if (FTalkIndex >= FTalkVect.size()) return EndTalk();
    const TDialogueLine line = FTalkVect[FTalkIndex++];
    ShowSide(FLeft, line.LeftIcon, line.Direction == TDialogueLine::DIRECTION_Left);
    ShowSide(FRight, line.RightIcon, line.Direction == TDialogueLine::DIRECTION_Right);
    FBackground->GoToAndStop(line.Direction);
    const auto said = FindRow<TTaskDramaDialogue>(line.Info);
    QString text = said ? said->Conversations : QString();
    // The text is read as markup, so the nickname is escaped; otherwise a `<` in it could be taken
    // for a tag. A line without a row gives an empty text, which counts as typed out, and the next
    // click moves on.
    FPrinterEffect.SetTextInfo(text.replace(u"#playername#"_s, Markup::Escaped(SLogicsCore->Character()->NickName)));
}

// Who only listens stands in the shade.
void TProcessorTalkWindow::ShowSide(const TSide& side, qint32 icon, bool speaks) {
    const quint32 portrait = PortraitOf(icon);
    TGameUtil::ShowImageByID(TGameUtil::Type_LargeIcon, side.Portrait, CONST_MODULES::MODULE_Plot, portrait);
    side.Portrait->SetFilters(speaks ? FilterList() : FilterList{TGameUtil::GetFilter(TGameUtil::darkFilters)});
    side.Name->SetText(NameOf(icon, portrait));
    side.Name->SetVisible(speaks);
}

// Gives 0 for no portrait: for a negative icon and for one without a TRoleModel row.
// TProcessorPlot::PrepareTalk() loads portraits by this same method, so what is loaded beforehand
// matches what ShowSide() asks for.
quint32 TProcessorTalkWindow::PortraitOf(qint32 icon) {
    if (icon < 0) return 0;
    if (icon == 0) return SLogicsCore->Character()->MainHero()->LargeID;
    const auto model = FindRow<TRoleModel>(quint32(icon));
    return model ? model->RoleHead : 0;
}

void TProcessorTalkWindow::Advance() {
    // A click after the end must not count. The index is past the last line by then, so NextTalk()
    // would report the end a second time.
    if (!FScene->Visible()) return;
    if (FPrinterEffect.IsPrinterEnd()) NextTalk();
    else FPrinterEffect.OnShowAllText();
}

// Hiding and clearing come before the callback, because the owner may go on to its next scene in
// there; done afterwards, they could wipe a talk that has just begun.
void TProcessorTalkWindow::EndTalk() {
    FScene->SetVisible(false);
    FPrinterEffect.Clear();
    if (OnEndTalk) OnEndTalk();
}
