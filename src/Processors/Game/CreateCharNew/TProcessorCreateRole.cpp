/*
 * Runs the screen where a new player picks role, gender and name, and asks the server for the
 * character. The resource steps load what is needed, build the skin and the made-up names, then
 * make a first choice and fill the name field. From then on each change of role or gender goes
 * through Select, which keeps FCurFrame and FGender in step with the clips; the button or Enter
 * sends them with the name. The answer either gives the field back for another try or hides the
 * screen and reports the creation.
 */
#include "Processors/Game/CreateCharNew/TProcessorCreateRole.h"

#include "Externals/TExternalCore.h"
#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/UI/TUICore.h"
#include "Foundation/Utilities/TUtilityMath.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Logics/Agent/TParametersCore.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Processors/Game/CreateCharNew/CreateCharPackets.h"
#include "Resources/Constants/CONST_ACCOUNT.h"
#include "Resources/Constants/CONST_CHARACTER.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_DATEBASEVO.h"
#include "Resources/Constants/CONST_KEYCODE.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Utilities/Skin.h"

using namespace CONST_ACCOUNT;
using namespace CONST_CHARACTER;
using namespace CONST_NETWORK;
using namespace STRING_COMMON;

namespace {
// Indexed by FCurFrame, so the order must match the numbering of the role clips: role 1, the one
// chosen at first, sends PROFESSION_Strength.
constexpr quint32 Professions[] = {PROFESSION_Intellect, PROFESSION_Strength, PROFESSION_Agility}; // by role
constexpr qint32 VirtualNames = 60, VirtualNamesShown = 6;
constexpr qint32 INTERVAL_Minimum = 1500, INTERVAL_Maximum = 5000; // milliseconds from name to name
constexpr quint32 LOG_Shown = 3, LOG_Created = 4;
constexpr quint32 AGENTID_CreateChar = 1;
constexpr quint32 AGENTIDS_Wendrix[] = {73, 75, 76, 87, 105, 108, 109, 113};

// Frames of the gender buttons, counted on from Hovering: 2, 3 and 4.
enum { GENDERFRAME_Hovering = 2, GENDERFRAME_Normal, GENDERFRAME_Selected };

// QStringList::value gives an empty string for an index outside the list, so an empty list adds
// nothing to a name instead of failing.
QString Any(const QStringList& parts) { return parts.value(qint32(TUtilityMath::RandomRange(0, parts.size() - 1))); }

QString VirtualNameLine(const QString& name) { return STRING_VIRTUALNAMES.Replaced(u"%0", name); }

// Looks for the clip that the handler was registered on. One that isn't in the array gives N, an
// index past the end, so a handler may only be registered on clips of the array that it searches.
template <size_t N> qint32 IndexIn(const std::array<Ptr<TimelineClip>, N>& clips, const Event& event) {
    const auto found =
        std::ranges::find(clips, event.CurrentTarget, [](const auto& clip) -> EventTarget* { return clip; });
    return qint32(found - clips.begin());
}
} // namespace

void TProcessorCreateRole::Construct(TUIComponent* parent) {
    TProcessorGame::Construct(parent);
    SetResourcesState(RESOURCESSTATE_UIRequest); // while it is still hidden
}

void TProcessorCreateRole::ResourcesPerform_UIRequest() {
    SResourcesCore->ResourceBin()->LoadPrimary(CONST_DATEBASEVO::RESOURCEID_Base);
    SResourcesCore->TexturesSwfCommon()->LoadPrimary(CONST_COMMON::RESOURCESID_Swf_Common);
    SResourcesCore->TexturesSwfCreateChar()->LoadPrimary(RESOURCESID_Swf_Account);
    TProcessorGame::ResourcesPerform_UIRequest();
}

// The state stays as it is until none of the three is loading any more, because ConstructSkin and
// ConstructVirtualNames draw on what they bring.
void TProcessorCreateRole::ResourcesPerform_UIWait() {
    const TResourceRepository* needed[] = {SResourcesCore->ResourceBin(), SResourcesCore->TexturesSwfCommon(),
                                           SResourcesCore->TexturesSwfCreateChar()};
    if (std::ranges::none_of(needed, &TResourceRepository::Loading)) SetResourcesState(RESOURCESSTATE_UIDispatch);
}

// The skin comes first: if it throws, no names are made, and LogicsPerform takes the empty list as
// the sign to leave FTF_VirtualName alone.
void TProcessorCreateRole::ResourcesPerform_UIDispatch() {
    ConstructSkin();
    ConstructVirtualNames();
    TProcessorGame::ResourcesPerform_UIDispatch();
}

void TProcessorCreateRole::ConstructSkin() {
    const auto clip = TUtilityReflection::CreateDisplayObjectInstance(RESOURCE_ClassName_MC_Account);
    if (!clip) throw Failure(u"No module has the class "_s + RESOURCE_ClassName_MC_Account);
    // A cast to a reference throws std::bad_cast if the clip is no container, so what follows
    // needs no check for null.
    MC_LandingInterface = &dynamic_cast<DisplayContainer&>(*clip);
    AddChild(MC_LandingInterface);

    const Skin skin(MC_LandingInterface, this), box = skin.In(RESOURCE_MC_NameBox);
    skin.Button<&TProcessorCreateRole::ButtonCreateRoleOnClick>(RESOURCE_Link_Btn_CreateRole, FBtn_CreateRole);
    box.Button<&TProcessorCreateRole::SuggestName>(RESOURCE_Link_Btn_RandomName, FBtn_RandomName);
    box.Input(RESOURCE_Link_TF_UserName, FTF_UserName);
    // The field itself keeps to the permitted characters and the greatest length, which leaves
    // ButtonCreateRoleOnClick to look for taken, empty and too short names.
    FTF_UserName->SetAllowedCharacters(EditorStringRestrict);
    FTF_UserName->SetMaxLength(EditorStringRestrict_MaxChars);
    FTF_UserName->On<&TProcessorCreateRole::NameOnKey>(Key::Down, this);
    skin.Text(RESOURCE_Link_TF_VirtualName, FTF_VirtualName);
    FTF_VirtualName->SetWordWrap(true);

    // For clips that are only looked at: neither they nor their children take the pointer, or a
    // light lying over a role could catch the events meant for that role.
    const auto silent = [&](const QString& name, Ptr<TimelineClip>& part) {
        skin.Clip(name, part);
        part->SetTakesPointer(false);
        part->SetChildrenTakePointer(false);
    };
    for (qint32 i = 0; i < Num; ++i) {
        const QString number = QString::number(i);
        skin.Clip(RESOURCE_ClassName_MC_Role_Frame + number, FNinjaVec[i]);
        FNinjaVec[i]->SetButtonMode(true);
        FNinjaVec[i]->On<&TProcessorCreateRole::NinjaClick>(Pointer::Click, this);
        FNinjaVec[i]->On<&TProcessorCreateRole::NinjaOver>(Pointer::Over, this);
        FNinjaVec[i]->On<&TProcessorCreateRole::NinjaOut>(Pointer::Out, this);
        silent(RESOURCE_ClassName_MC_LightSource_ + number, FNinjaSelectVec[i]);
        silent(RESOURCE_ClassName_MC_EffectPlay_Frame + number, FEffectPlayer[GENDER_Male][i]);
        // The effects of both genders share one numbering, the women's after the men's: role 1 has
        // effect 1 as a man and 3 + 1 = 4 as a woman.
        silent(RESOURCE_ClassName_MC_EffectPlay_Frame + QString::number(Num + i), FEffectPlayer[GENDER_Female][i]);
    }
    skin.Clip(RESOURCE_ClassName_MC_ManSelect_Btn, FGenderSelectVec[GENDER_Male]);
    skin.Clip(RESOURCE_ClassName_MC_WomanSelect_Btn, FGenderSelectVec[GENDER_Female]);
    for (const auto& button : FGenderSelectVec) {
        button->SetButtonMode(true);
        button->On<&TProcessorCreateRole::GenderOver>(Pointer::Over, this);
        button->On<&TProcessorCreateRole::GenderOut>(Pointer::Out, this);
        button->On<&TProcessorCreateRole::GenderDown>(Pointer::Down, this);
    }
}

void TProcessorCreateRole::ResourcesPerform_UILocations() {
    // Puts all clips into their frames for the first time. SuggestName is called on its own as
    // well, since Select offers a name only when the gender changes.
    Select(FCurFrame, GENDER_Male);
    SuggestName();
    ProcessorResize();
    SExternalCore->BrazilLog(LOG_Shown);
    TProcessorGame::ResourcesPerform_UILocations();
}

void TProcessorCreateRole::ProcessorResize() {
    // A resize may come before the skin is built; ResourcesPerform_UILocations places the parts
    // once it is.
    if (!MC_LandingInterface || !FUICore) return;
    // Both parts keep their distance from the lower edge: on a stage 600 high the name box lies at
    // 448 and the button at 504.
    const qint32 height = qint32(FUICore->StageHeight());
    MC_LandingInterface->Part(QString(RESOURCE_MC_NameBox))->SetY(height - 152);
    FBtn_CreateRole->SetY(height - 96);
}

// Names.

QString TProcessorCreateRole::GenerateName(bool man) const {
    const auto rows = AllRows<TRandomName>();
    if (rows.isEmpty()) return {};
    // The first row holds all parts as lists. A name is a last name and two parts from the lists
    // of its gender, each drawn by itself, so the same name can come up more than once.
    const TRandomName& parts = *rows.first();
    return Any(parts.LastNames) + Any(man ? parts.MaleNames : parts.FemaleNames) +
           Any(man ? parts.MaleNames2 : parts.FemaleNames2);
}

QString TProcessorCreateRole::AnyName() const { return GenerateName(TUtilityMath::RandomRange(0, 1) == GENDER_Male); }

// One that nobody has, as long as the table knows any.
void TProcessorCreateRole::SuggestName() {
    // The bound ends the search where the table yields few names. After 100 more draws the last
    // one is offered even if it is taken, and ButtonCreateRoleOnClick then turns it down.
    constexpr int tries = 100;
    FSuggested = GenerateName(FGender == GENDER_Male);
    for (int i = 0; i < tries && FTempVirtualNamesA.contains(FSuggested); ++i)
        FSuggested = GenerateName(FGender == GENDER_Male);
    // FSuggested holds the same text as the field now, by which Select later tells an untouched
    // suggestion from a name that was typed.
    FTF_UserName->SetText(FSuggested);
}

// Makes 60 names and a line for each. The lines move on in PlayVirtualNames; the plain names stay
// as they are, so names that join the list later don't count as taken.
void TProcessorCreateRole::ConstructVirtualNames() {
    for (qint32 i = 0; i < VirtualNames; ++i) {
        FTempVirtualNamesA += AnyName();
        FVirtualNames += VirtualNameLine(FTempVirtualNamesA.last());
    }
}

void TProcessorCreateRole::LogicsPerform() {
    TProcessorGame::LogicsPerform();
    if (!FVirtualNames.isEmpty() && Visible()) PlayVirtualNames(); // none are there if the looks lack a part
}

void TProcessorCreateRole::PlayVirtualNames() {
    const qint32 tick = STimingCore->TickCount();
    // The interval starts at 0, so the first lines needn't wait for it; after that each wait is
    // drawn anew below.
    if (tick - FStrDelayReferenceTick < FStrIntervalReferenceTick) return;
    // One line leaves in front and one joins at the back, so the list keeps its 60 entries and the
    // first 6 can be taken without a check. A new line comes into sight 54 changes later.
    FVirtualNames.removeFirst();
    FVirtualNames += VirtualNameLine(AnyName());
    FTF_VirtualName->SetMarkedUpText(FVirtualNames.first(VirtualNamesShown).join(QString()));
    FStrIntervalReferenceTick = qint32(TUtilityMath::RandomRange(INTERVAL_Minimum, INTERVAL_Maximum));
    FStrDelayReferenceTick = tick;
}

// The choice.

void TProcessorCreateRole::NinjaOver(PointerEvent& event) {
    const qint32 role = IndexIn(FNinjaVec, event);
    // The chosen role already has its effect playing and gets no light on top.
    if (role == FCurFrame) return;
    for (qint32 i = 0; i < Num; ++i) FNinjaSelectVec[i]->SetVisible(i == role);
}

// Select calls this too: after a click the pointer is still on the role, whose light would
// otherwise stay on beside the effect.
void TProcessorCreateRole::NinjaOut() {
    for (const auto& light : FNinjaSelectVec) light->SetVisible(false);
}

void TProcessorCreateRole::NinjaClick(PointerEvent& event) {
    // A click on the role that is already chosen is ignored, or its effect would start afresh.
    if (const qint32 role = IndexIn(FNinjaVec, event); role != FCurFrame) Select(role, FGender);
}

// Only the button that isn't chosen changes under the pointer; the chosen one keeps the frame that
// Select gave it.
void TProcessorCreateRole::GenderOver(PointerEvent& event) {
    if (const qint32 gender = IndexIn(FGenderSelectVec, event); quint32(gender) != FGender)
        FGenderSelectVec[gender]->GoToAndStop(GENDERFRAME_Hovering);
}

void TProcessorCreateRole::GenderOut(PointerEvent& event) {
    if (const qint32 gender = IndexIn(FGenderSelectVec, event); quint32(gender) != FGender)
        FGenderSelectVec[gender]->GoToAndStop(GENDERFRAME_Normal);
}

void TProcessorCreateRole::GenderDown(PointerEvent& event) {
    if (const auto gender = quint32(IndexIn(FGenderSelectVec, event)); gender != FGender) Select(FCurFrame, gender);
}

// Sets the state first and then every clip from it, so the result doesn't depend on what was
// chosen before.
void TProcessorCreateRole::Select(qint32 role, quint32 gender) {
    FCurFrame = role;
    // The new gender is stored before SuggestName reads it. The name follows the gender only while
    // the field still holds the last suggestion; one that the player typed stays.
    if (std::exchange(FGender, gender) != gender && FTF_UserName->Text() == FSuggested) SuggestName();
    NinjaOut();
    // Stops all six effects, as the one chosen before would otherwise play on beside the new one.
    for (const TClips& effects : FEffectPlayer)
        for (const auto& effect : effects) effect->GoToAndStop(1);
    FEffectPlayer[gender][role]->GoToAndPlay(1);
    // Each role clip shows the man on frame 1 and the woman on frame 2.
    for (const auto& ninja : FNinjaVec) ninja->GoToAndStop(gender == GENDER_Male ? 1 : 2);
    for (const quint32 each : {GENDER_Female, GENDER_Male})
        FGenderSelectVec[each]->GoToAndStop(each == gender ? GENDERFRAME_Selected : GENDERFRAME_Normal);
}

// The request. The name is checked as it stands in the field, and sent without the blanks around it.

// Only in the field: who lands here by an Enter too many doesn't choose for good.
void TProcessorCreateRole::NameOnKey(KeyEvent& event) {
    const auto key = quint32(event.KeyCode);
    if (key == CONST_KEYCODE::KEY_ENTER || key == CONST_KEYCODE::NUMPAD_ENTER) ButtonCreateRoleOnClick();
}

void TProcessorCreateRole::ButtonCreateRoleOnClick() {
    // An Enter may still arrive after the character is made and the screen hidden; it must not ask
    // for another.
    if (!Visible()) return;
    QString name = FTF_UserName->Text();
    if (FTempVirtualNamesA.contains(name)) return EffectGenerateText(STRING_NameRepeat);
    while (name.startsWith(u' ')) name.remove(0, 1);
    while (name.endsWith(u' ')) name.chop(1);
    // Blanks alone count as empty. The player gets a suggestion to look at and has to confirm once
    // more before anything is sent.
    if (name.isEmpty()) {
        Stage::Main().ClickCounts(); // a double click doesn't take the name that it has just been given
        return SuggestName();
    }
    // Counted after the blanks are gone, so they can't make up for missing letters.
    if (name.size() < CreateChar_NameLength_Min) return EffectGenerateText(CreateChar_NameShort);
    if (SNetworkCore->Expect(PACKETID_SC_CREATECHAR_CreateCharRet))
        SNetworkCore->PacketSend(PACKETID_CS_CREATECHAR_CreateChar,
                                 TCreateCharRequest{name, quint8(Professions[FCurFrame]), quint8(FGender)});
}

void TProcessorCreateRole::PacketRegisterRoutines() {
    TProcessorGame::PacketRegisterRoutines();
    FPacketRoutines.Register<&TProcessorCreateRole::PacketPerform_SC_CreateCharRet>(
        PACKETID_SC_CREATECHAR_CreateCharRet, this);
}

void TProcessorCreateRole::PacketPerform_SC_CreateCharRet(TPacket& packet) {
    // Zero means created. Anything else is a key of the error table; a code without a row shows no
    // text, but the player gets the field back all the same.
    if (const auto result = packet.Data().Read<quint32>(); result != 0) {
        if (const auto row = FindRow<TErrorCode>(result)) EffectGenerateText(row->Desc);
        // The refused name is selected as a whole, so the next key typed replaces it.
        FTF_UserName->Select(0, FTF_UserName->Length());
        FUICore->UIStage()->SetFocus(FTF_UserName);
        return;
    }
    // Being hidden also stops the list of names and further requests, as LogicsPerform and
    // ButtonCreateRoleOnClick ask for Visible().
    SetVisible(false);
    FUICore->UIStage()->SetFocus(nullptr);
    ReportCreated();
}

void TProcessorCreateRole::ReportCreated() {
    const quint32 agent = SParametersCore->AgentID();
    if (agent == AGENTID_CreateChar) SExternalCore->CreateChar(FTF_UserName->Text());
    SExternalCore->GameRolePostLog(1);
    SExternalCore->SendUserIp();
    // Step 1 for these agents; TProcessorAccount::MainHeroOnUpgrade reports steps 2 to 5 for the
    // same eight.
    if (std::ranges::find(AGENTIDS_Wendrix, agent) != std::end(AGENTIDS_Wendrix)) SExternalCore->WendrixLog(1);
    SExternalCore->BrazilLog(LOG_Created);
}

void TProcessorCreateRole::EffectGenerateText(const QString& text) {
    // Without a listener the text is dropped. The two nulls leave look and place to whoever shows
    // it.
    if (OnEffectText) OnEffectText(this, text, nullptr, nullptr);
}
