/*
 * Places the player's heroes on the field, changes the main hero's skill, and saves or uses whole
 * formations. Where a hero stands is kept in his FightPosition, not in the window: clicks only
 * send requests, the replies change the heroes, and UpdateUI draws all places from them. The saved
 * formations lie in SLogicsCore and reach the screen through UpdateForms. Replies are taken in
 * even while FClip is empty; only the drawing is then skipped, and MountPerform makes up for it.
 */
#include "Processors/Game/Lobby/Heroes/TacticalDeployment/TProcessorTacticalDeployment.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/BloodRows.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/Magic/TMagicData.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Display/Stage.h"
#include "Processors/Game/Lobby/City/Campaign/TProcessorBattleScene.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Common/Previews/HeroText.h"
#include "Processors/Game/Lobby/Heroes/Heros/TProcessorHeros.h"
#include "Processors/Game/Lobby/Shell/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_POPTIPS.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_BLOODSOUL.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_TACTICALDEPLOYMENT.h"

using namespace CONST_NETWORK;
using namespace CONST_SHORTCUTS;
using namespace STRING_TACTICALDEPLOYMENT;

namespace {
constexpr quint32 RESOURCESID_TacticalDeployment = 0x07000000 + CONST_MODULES::MODULE_TacticalDeployment;
constexpr quint32 STEP_Shown = 600, STEP_Left = 601, STEP_Placed = 602, STEP_Skill = 603; // of the guide
constexpr qint32 FIELD_Least = 3; // heroes of somebody without a rank

} // namespace

void TProcessorTacticalDeployment::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    // Heard from the construction on, so the news can come before there is anything to draw on;
    // UserUpdateFightingPower checks for that.
    SLobbyNews->Power.Hear<&TProcessorTacticalDeployment::UserUpdateFightingPower>(this);
    SetUIModuleID(CONST_MODULES::MODULE_TacticalDeployment);
    SetLooks(RESOURCESID_TacticalDeployment, u"MC_TacticalDeployment"_s);
}

// A reference to the character's own heroes, so what the replies change through it lasts beyond
// this window.
THeros& TProcessorTacticalDeployment::Team() { return SLogicsCore->Character()->Heros; }

// A position of 0 or less means off the field, and many heroes can share it. Without the check of
// place, HeroAt(0) would return one of them, and a hero who leaves the field would seem to change
// places with him.
Ptr<THero> TProcessorTacticalDeployment::HeroAt(qint32 place) {
    for (qint32 i = 0; i < Team().Count(); ++i)
        if (const auto hero = Team().GetHeroByIndex(i); place > 0 && hero->FightPosition == place) return hero;
    return nullptr;
}

// The rank's row sets how many heroes may fight; without such a row it is FIELD_Least, 3.
qint32 TProcessorTacticalDeployment::MaxPointCount() {
    const auto rank = FindRow<TMilitary>(SLogicsCore->Character()->MilitaryRank);
    return rank ? rank->FightHeroNum : FIELD_Least;
}

void TProcessorTacticalDeployment::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    using T = TProcessorTacticalDeployment;
    FPacketRoutines.Register<&T::PerformPacket_SC_TD_ChangePositionRet>(PACKETID_SC_TacticalDeploymentChangePositonRet,
                                                                        this);
    FPacketRoutines.Register<&T::PerformPacket_SC_TD_ChangeSkillRet>(PACKETID_SC_TacticalDeploymentChangeSkillRet,
                                                                     this);
    FPacketRoutines.Register<&T::PerformPacket_SC_TD_AutoChangeFormInfo>(
        PACKETID_SC_TacticalDeployment_AutoChangeFormInfo, this);
    // Answers heard here are handled by the same FormChanged as those to the questions in UseForm
    // and ButtonOnSaveForm.
    FQuestions.Hear(ChangeForm, [this](const TFormChanged& answer) { FormChanged(answer); });
}

void TProcessorTacticalDeployment::SkinDispatch(const Skin& skin) {
    using T = TProcessorTacticalDeployment;
    FTeam = Create<TUIHeroList>(this, skin.Clip(u"MC_HeroList"_s), ModuleID());
    FTeam->OnOver = [this](const THero& hero) { UIHelpTipsHintOnOver(HeroText::Tip(hero)); };
    FTeam->OnOut = [this] { UIHelpTipsHintOnOut(); };
    for (int i = 0; i < PLACES_Formation.Count(); ++i) {
        TPlace& place = FPlaces[i];
        // The skin's clips are named by the number of the place, not by the index in FPlaces. The
        // number is kept because it is what FightPosition is compared with and what the server is
        // sent.
        place.Number = quint8(PLACES_Formation[i]);
        skin.Part(u"MC_Place%1"_s.arg(place.Number), place.Clip);
        const Skin part = skin.In(u"MC_Place"_s, place.Number);
        part.Text(u"TF_Name"_s, place.Name);
        place.Figure = Create<TUIHero>(this);
        part.Clip(u"MC_Figure"_s)->AddChild(place.Figure);
        place.Clip->SetButtonMode(true);
        place.Clip->On<&T::PlaceOnClick>(Pointer::Click, this);
        place.Clip->On<&T::PlaceOnOver>(Pointer::RollOver, this);
        place.Clip->On<&T::UIHelpTipsHintOnOut>(Pointer::RollOut, this);
    }
    for (int i = 0; i < CAPACITY_Skills; ++i) {
        // Here the index itself counts: cell i shows skill i of the main hero, and SkillOf turns a
        // clicked cell back into that index.
        TSkillCell& cell = FSkills[i];
        skin.Part(u"MC_Skill%1"_s.arg(i), cell.Clip);
        skin.In(u"MC_Skill"_s, i).Text(u"TF_Name"_s, cell.Name);
        skin.In(u"MC_Skill"_s, i).Part(u"MC_Mounted"_s, cell.Mounted);
        cell.Clip->SetButtonMode(true);
        cell.Clip->On<&T::SkillOnClick>(Pointer::Click, this);
        cell.Clip->On<&T::SkillOnOver>(Pointer::RollOver, this);
        cell.Clip->On<&T::UIHelpTipsHintOnOut>(Pointer::RollOut, this);
    }
    for (int i = 0; i < CAPACITY_Forms; ++i) {
        const Skin form = skin.In(u"MC_Form"_s, i);
        // The text and both buttons must lie in the same clip, because FormOf finds the formation
        // through the text's parent. Only the Use button is kept, as UpdateForms has to switch it
        // on and off.
        form.Text(u"TF_Text"_s, FForms[i].Text);
        form.Button<&T::ButtonOnUseForm>(u"Btn_Use"_s, FForms[i].Use);
        form.Button<&T::ButtonOnSaveForm>(u"Btn_Save"_s);
    }
    skin.Text(u"TF_Power"_s, FPower);
    skin.Text(u"TF_Count"_s, FCount);
    skin.Button<&T::ButtonOnMilitary>(u"Btn_Military"_s);
    skin.Button<&T::ButtonOnLaboratory>(u"Btn_Laboratory"_s);
    // The same button is fetched by name once more, now to show and hide its tip.
    const TUIButton laboratory = skin.Button(u"Btn_Laboratory"_s);
    laboratory->On<&T::LaboratoryOnOver>(Pointer::RollOver, this);
    laboratory->On<&T::ProcessorTipOnOut>(Pointer::RollOut, this);
    skin.Button<&T::ButtonOnMagic>(u"Btn_Magic"_s);
    const TUIButton magic = skin.Button(u"Btn_Magic"_s);
    magic->On<&T::MagicOnOver>(Pointer::RollOver, this);
    magic->On<&T::ProcessorTipOnOut>(Pointer::RollOut, this);
    skin.Button<&T::ButtonOnMystic>(u"Btn_Mystic"_s);
    skin.Button<&T::ButtonOnAwaken>(u"Btn_Awaken"_s);
    skin.Button<&T::ButtonOnTaboo>(u"Btn_Taboo"_s);
    skin.Button<&T::ProcessorClose>(u"Btn_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"BTN_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_TacticalDeployment);
}

void TProcessorTacticalDeployment::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    PopTipsNotifyCheck(CONST_POPTIPS::POPTIP_Goto_TacticalDeployment);
    // The list is given the team at each opening, since heroes may have joined or left in the
    // meantime.
    FTeam->SetHeros(Team());
    UpdateUI();
    UpdateForms();
    TutorialNextStep(STEP_Shown);
}

void TProcessorTacticalDeployment::Unmount() {
    TProcessorLobbyWindows::Unmount();
    TutorialNextStep(STEP_Left);
    // Reads and clears the flag in one step, so the battle scene is told once, however many heroes
    // were moved, and the next opening starts with no change noted.
    if (!std::exchange(FHasChanged, false)) return;
    if (const auto stage = Feature<TProcessorBattleScene>()) stage->ProcessorsOnChangePosition();
}

// Draws places, skills and power anew from the character, without needing to know what has
// changed. It can be called at any time, as it does nothing without a clip.
void TProcessorTacticalDeployment::UpdateUI() {
    if (!FClip) return;
    qint32 placed = 0;
    for (const TPlace& place : FPlaces) {
        const auto hero = HeroAt(place.Number);
        place.Name->SetText(hero ? hero->Name : QString());
        const quint32 role = hero ? hero->Identifier() : 0;
        // The figure is set only when somebody else stands there now; 0 stands for an empty place.
        // Heroes who stayed keep theirs as it is.
        if (place.Figure->Context() != role) place.Figure->SetContext(role);
        placed += bool(hero);
    }
    FCount->SetText(FORMAT_Count.Arg(placed, MaxPointCount()));
    const auto main = SLogicsCore->Character()->MainHero();
    for (qint32 i = 0; i < CAPACITY_Skills; ++i) {
        // No main hero, or fewer skills than cells, both give nullptr, and the cell is hidden.
        // SkillOf relies on this: it doesn't check whether there is a skill behind the cell.
        const auto skill = main && i < main->Skills.Count() ? main->Skills.GetSkillByIndex(i) : nullptr;
        FSkills[i].Clip->SetVisible(bool(skill));
        if (!skill) continue;
        FSkills[i].Name->SetText(skill->Name);
        FSkills[i].Mounted->SetVisible(skill->Mounted);
    }
    UserUpdateFightingPower();
}

void TProcessorTacticalDeployment::UserUpdateFightingPower() {
    // Checked here again, although UpdateUI has done so, because the news about the power calls
    // this method directly.
    if (FClip) FPower->SetText(SLogicsCore->Character()->GetFightingPowerPVE().ToString());
}

void TProcessorTacticalDeployment::UpdateForms() {
    if (!FClip) return;
    const auto& forms = *SLogicsCore->AutoChangeFormData();
    for (quint32 i = 0; i < CAPACITY_Forms; ++i) {
        // Formations are numbered from 1 and looked up by number, since the list may have gaps. If
        // only number 2 is saved, cell 0 says that there is no formation 1, and cell 1 shows
        // formation 2.
        const auto form = std::ranges::find(forms, i + 1, &TAutoChangeFormInfo::FormId);
        const bool saved = form != forms.end();
        FForms[i].Text->SetText(saved ? FORMAT_Form.Arg(i + 1, form->HeroInfo.size()) : FORMAT_NoForm.Arg(i + 1));
        FForms[i].Use.SetEnabled(saved);
    }
}

// --- What the player does

const TProcessorTacticalDeployment::TPlace& TProcessorTacticalDeployment::PlaceOf(const Event& event) const {
    // The result of the search is used unchecked, so this is only for events of the clips in
    // FPlaces, on which SkinDispatch has set the handlers.
    return *std::ranges::find_if(FPlaces, [&](const auto& each) { return each.Clip.Get() == event.CurrentTarget; });
}

// The chosen hero goes there. Where he stands already, he leaves the field.
void TProcessorTacticalDeployment::PlaceOnClick(const Event& event) {
    const quint8 place = PlaceOf(event).Number;
    const auto chosen = FTeam->Chosen(), there = HeroAt(place);
    // With nobody chosen, a click on a hero's place chooses him. The next click moves him to
    // another place or, on the same one, takes him off the field.
    if (!chosen) {
        if (there) FTeam->Choose(there->Identifier());
        return Stage::Main().ClickCounts(); // a double click doesn't send him away
    }
    // Place 0 in the request means off the field.
    if (there == chosen)
        return SNetworkCore->PacketSend(PACKETID_CS_TacticalDeployment_ChangePositionReq,
                                        TChangePosition{chosen->Identifier(), 0});
    qint32 placed = 0;
    for (qint32 i = 0; i < Team().Count(); ++i) placed += Team().GetHeroByIndex(i)->FightPosition > 0;
    // The limit matters only when the number on the field would grow, that is, when a hero from
    // outside goes to an empty place. With 3 of 3 placed, moving one of them or putting a newcomer
    // in another's place is still allowed.
    if (!there && chosen->FightPosition <= 0 && placed >= MaxPointCount())
        return EffectGenerateText(FORMAT_Full.Arg(MaxPointCount()));
    AutoSetDeployment(chosen->Identifier(), place);
}

// Only sends; the hero moves when the reply comes. The limit isn't checked here but in
// PlaceOnClick, so another caller has to see to it himself.
void TProcessorTacticalDeployment::AutoSetDeployment(quint32 hero, quint8 place) {
    SNetworkCore->PacketSend(PACKETID_CS_TacticalDeployment_ChangePositionReq, TChangePosition{hero, place});
}

void TProcessorTacticalDeployment::PlaceOnOver(const Event& event) {
    if (const auto hero = HeroAt(PlaceOf(event).Number)) UIHelpTipsHintOnOver(HeroText::Tip(*hero));
}

Ptr<TSkill> TProcessorTacticalDeployment::SkillOf(const Event& event) const {
    const auto cell =
        std::ranges::find_if(FSkills, [&](const auto& each) { return each.Clip.Get() == event.CurrentTarget; });
    // The distance from the start of the array is the cell's index and so the skill's. There must
    // be a main hero, which holds as long as only visible cells are clicked.
    return SLogicsCore->Character()->MainHero()->Skills.GetSkillByIndex(qint32(cell - FSkills));
}

void TProcessorTacticalDeployment::SkillOnClick(const Event& event) { ProcessorChangeSkillReq(*SkillOf(event)); }
void TProcessorTacticalDeployment::SkillOnOver(const Event& event) {
    ProcessorOnShowHtmlText(HeroText::Ability(*SkillOf(event)));
}

void TProcessorTacticalDeployment::ProcessorChangeSkillReq(const TSkill& skill) {
    SNetworkCore->PacketSend(PACKETID_CS_TacticalDeployment_ChangeSkillReq, skill.Identifier());
}

// Asks for the list of saved formations. FormChanged calls it as well, when the list has changed.
void TProcessorTacticalDeployment::AskServer() {
    SNetworkCore->PacketSend(ChangeForm.Asks, TAutoChangeForm{TAutoChangeForm::TYPE_List});
}

// The barrier goes up before the question and comes down in Over. The two calls belong together:
// without the second, the barrier would stay up after the answer.
void TProcessorTacticalDeployment::UseForm(quint32 form) {
    BarrierActuate(this);
    FQuestions
        .Ask(ChangeForm, {TAutoChangeForm::TYPE_Apply, form},
             [this](const TFormChanged& answer) { FormChanged(answer); })
        .Over([this] { BarrierDeactuate(this); });
}

// The clicked button lies in the clip that is the parent of its formation's text. The index found
// there plus 1 is the number that the server uses: a button in cell 1 belongs to formation 2.
quint32 TProcessorTacticalDeployment::FormOf(const Event& event) const {
    const auto* button = dynamic_cast<const DisplayNode*>(event.CurrentTarget);
    const auto form =
        std::ranges::find_if(FForms, [&](const auto& each) { return each.Text->Parent()->Contains(button); });
    return quint32(form - FForms) + 1;
}

void TProcessorTacticalDeployment::ButtonOnUseForm(const Event& event) { UseForm(FormOf(event)); }

void TProcessorTacticalDeployment::ButtonOnSaveForm(const Event& event) {
    FQuestions.Ask(ChangeForm, {TAutoChangeForm::TYPE_Save, FormOf(event)},
                   [this](const TFormChanged& answer) { FormChanged(answer); });
}

void TProcessorTacticalDeployment::ButtonOnMilitary() {
    if (const auto lobby = Feature<TProcessorLobby>()) lobby->OpenShortcut(POSITION_Avatar, TYPE_Avatar_Military, 1);
}

void TProcessorTacticalDeployment::Goto(quint32 type) { GotoShortcut(POSITION_Activity, type); }
void TProcessorTacticalDeployment::ButtonOnMystic() { Goto(TYPE_Activity_NijiaMystic); }
void TProcessorTacticalDeployment::ButtonOnAwaken() { Goto(TYPE_Activity_Awaken); }
void TProcessorTacticalDeployment::ButtonOnTaboo() { Goto(TYPE_Activity_Taboo); }

void TProcessorTacticalDeployment::ButtonOnLaboratory() {
    const qint32 scene = SLogicsCore->Character()->RoleSencePosition;
    // Both ends belong to the range. It depends on the order of the constants: a scene given a
    // number between them would also bar the way to the laboratory.
    if (scene >= CONST_COMMON::SCENEPOSITION_CityDefend && scene <= CONST_COMMON::SCENEPOSITION_TraitorAttack)
        return EffectGenerateText(STRING_COMMON::STRING_FourActivity_String);
    Goto(TYPE_Activity_Laboratory);
}

void TProcessorTacticalDeployment::LaboratoryOnOver() {
    QStringList souls;
    for (const DataStructureForBloodSoul& soul : FBloodSouls)
        if (const auto level = FindRow<TBloodSoul_Attr>(quint32(soul.SoulId)))
            souls += STRING_BLOODSOUL::FORMAT_Soul.Arg(level->Name, level->Level);
    ShowLevels(souls);
}

void TProcessorTacticalDeployment::MagicOnOver() {
    QStringList energies;
    for (const TMagic& magic : SLogicsCore->MagicData()->Magics.All())
        if (const auto level = magic.Row()) energies += STRING_BLOODSOUL::FORMAT_Soul.Arg(level->Name, level->Level);
    ShowLevels(energies);
}

void TProcessorTacticalDeployment::ShowLevels(const QStringList& levels) {
    THint hint;
    hint.SetCaption(levels.join(u'\n'));
    // With no levels to tell, the caption stays empty and no tip appears.
    if (!hint.Empty()) ProcessorTipOnOver(hint);
}

// It is locked with the mountain, which opens at the same level.
void TProcessorTacticalDeployment::ButtonOnMagic() {
    // The lock is asked of the mountain, but the text names the condition of the magic, which is
    // what the player clicked.
    if (!TProcessorShortcuts::VerificationLocaltionOperatingByPosition(POSITION_Activity, TYPE_Activity_Moutain))
        return EffectGenerateText(
            TProcessorShortcuts::InquiryConditionLocaltionOperatingByPosition(POSITION_Activity, TYPE_Activity_Magic));
    Goto(TYPE_Activity_Magic);
}

// --- What the server says

void TProcessorTacticalDeployment::PerformPacket_SC_TD_ChangePositionRet(TPacket& packet) {
    // The first byte is the result; anything but 0 ends it here and leaves all heroes where they
    // are.
    if (packet.Read<quint8>() != 0) return;
    const auto change = packet.Read<TChangePosition>();
    const auto hero = Team().GetHeroByIdentifier(change.Hero);
    if (!hero) return;
    // One of three texts: 04 when somebody already stands at the target, 06 when the hero leaves
    // the field, and 01 when he goes to a free place.
    quint32 text = CONST_SYSTEMLANGUAGE::TACTICALDEPLOYMENT_STRING_04;
    // The two change places: if the hero comes from 2 and goes to 5, the one at 5 gets 2. If he
    // comes from outside, the other gets 0 and leaves the field; max turns a negative position
    // into 0, too. This must happen before the hero's own position is overwritten below.
    if (const auto there = HeroAt(change.Place)) there->FightPosition = std::max(0, hero->FightPosition);
    else
        text = hero->FightPosition > 0 && change.Place == 0 ? CONST_SYSTEMLANGUAGE::TACTICALDEPLOYMENT_STRING_06
                                                            : CONST_SYSTEMLANGUAGE::TACTICALDEPLOYMENT_STRING_01;
    hero->FightPosition = change.Place;
    for (qint32 i = 0; i < Team().Count(); ++i) {
        const auto each = Team().GetHeroByIndex(i);
        // Mounted follows from the position and is set for the whole team, since an exchange can
        // change it for two heroes.
        each->Mounted = each->FightPosition > 0;
    }
    // Only moves made while there is a clip are noted for the battle scene, which Unmount tells
    // about them.
    FHasChanged |= bool(FClip);
    UpdateUI();
    EffectGenerateText(TUtilityString::GetText(text));
    TutorialNextStep(STEP_Placed);
}

void TProcessorTacticalDeployment::PerformPacket_SC_TD_ChangeSkillRet(TPacket& packet) {
    if (packet.Read<quint8>() != 0) return;
    const auto main = SLogicsCore->Character()->MainHero();
    const auto skill = packet.Read<quint32>();
    // A skill that the main hero doesn't have is ignored, before anything is changed or shown.
    if (!main || !main->Skills.GetSkillByIdentifier(skill)) return;
    main->Skills.ChangeMountSkill(skill);
    UpdateUI();
    // The heroes' window is told directly that the main hero's skill has changed, if that feature
    // is there.
    if (const auto heros = Feature<TProcessorHeros>()) heros->UpdateMainHeroSkill();
    EffectGenerateText(TUtilityString::GetText(CONST_SYSTEMLANGUAGE::TACTICALDEPLOYMENT_STRING_03));
    TutorialNextStep(STEP_Skill);
}

void TProcessorTacticalDeployment::FormChanged(const TFormChanged& answer) {
    if (answer.Result != 0) EffectGenerateTextByErrorCode(answer.Result); // and goes on
    // The saved formations aren't altered here but asked for again;
    // PerformPacket_SC_TD_AutoChangeFormInfo then takes in the new list.
    if (answer.Change.Type == TAutoChangeForm::TYPE_Changed) AskServer();
    if (answer.Change.Type == TAutoChangeForm::TYPE_Apply) SNetworkCore->PacketSend(PACKETID_CS_Backpack_LoadBag);
}

// The packet replaces the whole list, so a formation that it doesn't name counts as not saved. The
// list is stored even while there is no clip; MountPerform then shows it at the next opening.
void TProcessorTacticalDeployment::PerformPacket_SC_TD_AutoChangeFormInfo(TPacket& packet) {
    *SLogicsCore->AutoChangeFormData() = packet.Read<TAutoChangeForms>().Forms;
    UpdateForms();
}
