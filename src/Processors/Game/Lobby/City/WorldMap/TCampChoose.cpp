/*
 * Shows a camp at one of its difficulties and lets the player enter, reset or sweep it. SetCityID
 * picks camp and difficulty, the tab can change the difficulty, and both go through Updata, which
 * reads everything afresh from the campaign model. Stage turns the chosen difficulty into the id
 * that the rows, stars and requests use. The actions only ask the server; the progress in the
 * model is not changed here.
 */
#include "Processors/Game/Lobby/City/WorldMap/TCampChoose.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Campaign/TNodal.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/WorldRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/City/Campaign/CampaignPackets.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_CAMPAIGN.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_WORLDMAP.h"

using namespace CONST_NETWORK;
using namespace STRING_WORLDMAP;

namespace {
TInventories Items(const TItems& drops) {
    // Two parallel lists: the same index in both belongs to one drop, so they must grow together.
    QList<quint32> templates, quantities;
    for (const TItem* drop : drops) {
        templates += quint32(drop->ID);
        quantities += quint32(drop->Count);
    }
    return RowItems::Make(templates, quantities);
}

// Nobody is left in it until it is reset.
bool IsCleared(const TCampaign& camp) {
    // A negative difficulty means that the camp has not been entered, so there is no list of
    // enemies to ask for.
    if (camp.Diffculty < 0) return false;
    const auto& layers = camp.Enemy(camp.Diffculty);
    const qsizetype last = layers.size() - 1;
    // With 3 layers, last is 2: cleared means LayerIndex 3, or LayerIndex 2 with EnemyIndex at the
    // size of that layer. With no layers, last is -1, and LayerIndex 0 passes the first test
    // before layers[last] can be read.
    return camp.LayerIndex > last || (camp.LayerIndex == last && camp.EnemyIndex >= layers[last].size());
}
} // namespace

void TCampChoose::Construct(TProcessorLobbyModule* plate) {
    TNodalWindow::Construct(plate, CONST_CAMPAIGN::RESOURCE_ClassName_CampChoose);
}

void TCampChoose::SkinDispatch(const Skin& skin) {
    skin.Text(u"TF_Camp"_s, FTitle);
    skin.Text(u"TF_Desc"_s, FDescription);
    skin.Text(u"TF_Level"_s, FLevel);
    skin.Text(u"TF_Force"_s, FForce);
    skin.Text(u"TF_Progress"_s, FProgress);
    FTab = Create<TUITab>(this);
    for (qint32 i : {TCampaign::Type_Noraml, TCampaign::Type_Hard})
        FTab->SetTabByIndex(skin.Clip(u"BTN_Hard_%1"_s.arg(i)), i);
    FTab->OnSwitch = Bind<&TCampChoose::DifficultyOnSwitch>(this);
    FRewards = MakeShowItems(skin, u"MC_ShowItems"_s, 6);
    skin.Button<&TCampChoose::ButtonOnEnter>(u"BTN_Enter"_s);
    skin.Button<&TCampChoose::ButtonOnReset>(u"BTN_Reset"_s, FReset);
    skin.Button<&TCampChoose::ButtonOnAuto>(u"BTN_Auto"_s, FAuto);
    skin.Button<&TCampChoose::ButtonOnClose>(u"BTN_Close"_s);
    FPlate->Overlayers().Tools_Help(skin.Button(u"BTN_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_Campaign);
}

void TCampChoose::SetCityID(quint32 camp, quint32 stage) {
    FCamp = camp;
    const auto state = SLogicsCore->Nodal()->GetCampaignById(camp);
    const bool begun = state && state->Diffculty >= 0;
    // Stage 0 means that the caller named none, so it must not match a camp whose hard id is 0.
    const bool hard = state && stage != 0 && quint32(state->HardCampId) == stage;
    // A difficulty that has begun outranks the stage asked for, since the player cannot enter the
    // other one before a reset.
    FDifficulty = begun ? state->Diffculty : hard ? TCampaign::Type_Hard : TCampaign::Type_Noraml;
    Updata();
    SetVisible(true);
}

quint32 TCampChoose::Stage() const {
    const auto state = SLogicsCore->Nodal()->GetCampaignById(FCamp);
    // Gives 0 when the model does not know the camp.
    return !state ? 0 : quint32(FDifficulty == TCampaign::Type_Hard ? state->HardCampId : state->NormalCampId);
}

void TCampChoose::Updata() {
    const auto state = SLogicsCore->Nodal()->GetCampaignById(FCamp);
    const auto stage = FindRow<TSingle>(Stage());
    // Without state or row the window keeps what it showed before, buttons included.
    if (!state || !stage) return;
    // The first asks whether the camp has begun at any difficulty, the second whether at the one
    // on show. Reset follows the first; progress follows the second, so the other tab reads as not
    // entered.
    const bool begun = state->Diffculty >= 0, here = state->Diffculty == FDifficulty;
    const auto city = FindRow<TCity>(FCamp);
    FTitle->SetText(city ? city->Name : QString());
    FTab->SetTabIndex(FDifficulty);
    ShowPlace(stage->BigImage);
    FDescription->SetText(stage->Desc);
    FLevel->SetText(TUtilityString::Format(STRING_Level, stage->Level));
    FForce->SetText(TUtilityString::Format(STRING_Force, stage->RecommendForce));
    const bool cleared = here && IsCleared(*state);
    // Layers count from 0 in the model and from 1 on the screen: LayerIndex 2 of 5 is shown as
    // layer 3.
    FProgress->SetText(cleared ? QString(STRING_Cleared)
                       : here  ? TUtilityString::Format(STRING_Layer, state->LayerIndex + 1,
                                                        state->Enemy(FDifficulty).size(), state->EnemyIndex)
                               : QString(STRING_NotEntered));
    const qint32 stars = SLogicsCore->Nodal()->GetCampStarByID(Stage());
    ShowStars(stars);
    FRewards->UpdateUI(Items(FDifficulty == TCampaign::Type_Hard ? state->HardDropItems : state->NormalDropItems));
    FReset.SetEnabled(begun);
    // A sweep needs at least one star at this stage, and enemies that are left.
    FAuto.SetEnabled(stars > 0 && !cleared);
}

void TCampChoose::DifficultyOnSwitch(qint32 difficulty) {
    FDifficulty = difficulty;
    Updata();
}

void TCampChoose::ButtonOnEnter() {
    const auto state = SLogicsCore->Nodal()->GetCampaignById(FCamp);
    const auto stage = FindRow<TSingle>(Stage());
    if (!state || !stage) return;
    if (quint32(stage->Level) > SLogicsCore->Character()->GetMainLevel())
        return Tell(TUtilityString::Format(STRING_NeedLevel, stage->Level));
    // From here on the camp is either not begun or begun at the difficulty on show, so the test
    // for cleared below speaks of the right one.
    if (state->Diffculty >= 0 && state->Diffculty != FDifficulty) return Tell(STRING_Difficulty);
    if (IsCleared(*state)) return Tell(STRING_Cleared);
    SNetworkCore->PacketSendOnce(PACKETID_CS_Enter_Hurdle, TEnterHurdleRequest{CONST_BATTLE::BattleType_Camp, Stage()});
}

// Each one costs more, up to the last price.
void TCampChoose::ButtonOnReset() {
    const auto state = SLogicsCore->Nodal()->GetCampaignById(FCamp);
    const auto prices = AllRows<TSingleResetCharge>();
    // The count is used from 1 and the prices from 0. With 5 prices, counts 0 and 1 take the first
    // and 7 takes the fifth. The inner max keeps the upper bound at 1 for an empty table, because
    // std::clamp is undefined when the bounds cross; the cost is then 0.
    const qsizetype reset =
        std::clamp<qsizetype>(state ? state->ResetCount : 1, 1, std::max<qsizetype>(1, prices.size()));
    TPurchase purchase{.Cost = prices.isEmpty() ? 0 : qint32(prices[reset - 1]->Value)};
    purchase.Text = TUtilityString::Format(STRING_Reset, purchase.Cost);
    // The camp is copied at the click, so the request names the one that was priced even if
    // another is chosen before the player pays.
    OnPay(purchase, [this, camp = FCamp] {
        if (SNetworkCore->Expect(PACKETID_SC_LOBBY_WorldMap_ResetFB))
            SNetworkCore->PacketSend(PACKETID_CS_LOBBY_WorldMap_ResetFB, camp);
        FReset.SetEnabled(false); // until the answer: the next one has another price
    });
}

void TCampChoose::ButtonOnAuto() {
    // The sweep is asked for by stage, which includes the difficulty, while the reset above names
    // the whole camp.
    if (SNetworkCore->Expect(PACKETID_SC_LOBBY_WorldMap_AutoBattleFBInfo))
        SNetworkCore->PacketSend(PACKETID_CS_LOBBY_WorldMap_AutoBattleFB, Stage());
}
