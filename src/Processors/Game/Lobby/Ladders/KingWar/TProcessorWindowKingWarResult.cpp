/*
 * Draws the tree of the last 32 up to the king, lists the player's bets, and lets him bet or send
 * another deployment. UpdateUI may come at any time: it keeps a copy of the state and draws only
 * if there is a clip, otherwise MountPerform draws it later. Show turns the players into places
 * with Bracket, and ShowPlace draws each place. The window sends nothing to the server itself; it
 * asks the player, calls onSubmitDeployment or OnBet, and waits for the next UpdateUI.
 */
#include "Processors/Game/Lobby/Ladders/KingWar/TProcessorWindowKingWarResult.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/THero.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_KINGWAR.h"

using namespace CONST_CONFIGVALUE;
using namespace STRING_KINGWAR;

namespace {
// Tied to ROUNDS_All: 32 players halve five times until one is left, so the two must change
// together.
constexpr qsizetype PLAYERS = 32;
constexpr quint32 ROUNDS_All = 5;
constexpr QRgb COLOR_Fights = 0xFFFFFF, COLOR_Beaten = 0xA08F80, COLOR_Own = 0xFFD97A;
// The order must match BET_Open, BET_Won and BET_Lost.
constexpr QRgb COLOR_Bets[] = {0xFFFFFF, 0x9CF07A, 0xFF9A7A}; // by their outcome

// Who stands where, round by round, the last place being the king's. -1: that isn't decided yet.
QList<qsizetype> Bracket(const QList<TPVPKingPlayer>& players) {
    QList<qsizetype> places;
    for (quint32 round = 0; round <= ROUNDS_All; ++round) {
        const qsizetype from = places.size();
        places.resize(from + (PLAYERS >> round), -1);
        // Players beyond the 32nd are left out, as they would run into the places of the next
        // round.
        for (qsizetype i = 0; i < std::min(players.size(), PLAYERS); ++i)
            if (players[i].Victories() >= round) places[from + (i >> round)] = i;
    }
    return places;
}
} // namespace

void TProcessorWindowKingWarResult::Construct(TUIComponent* owner, TLobbyParameters* parameters) {
    TProcessorSubWindow::Construct(owner, parameters);
    SetLooks(MODULE_Swf_KingWar, u"MC_KingWarResult"_s);
}

void TProcessorWindowKingWarResult::SkinDispatch(const Skin& skin) {
    using T = TProcessorWindowKingWarResult;
    FPlaces = Create<TUIList>(this, skin, u"MC_Place_"_s, u"MC_Page"_s);
    FBets = Create<TUIList>(this, skin, u"MC_Bet_"_s, u"MC_BetPage"_s);
    FKing = Create<TUIHero>(this);
    skin.Clip(u"MC_King"_s)->AddChild(FKing);
    skin.Button<&T::ButtonOnSubmit>(u"BTN_Submit"_s, FSubmit);
    skin.Button<&T::ButtonOnDeployment>(u"BTN_Deployment"_s);
    skin.Button<&T::ProcessorClose>(u"BTN_Close"_s);
}

void TProcessorWindowKingWarResult::MountPerform(ByteBuffer& arguments) {
    TProcessorSubWindow::MountPerform(arguments);
    Show();
}

void TProcessorWindowKingWarResult::UpdateUI(const TPVPKingTop32& war) {
    FWar = war;
    if (FClip) Show();
}

void TProcessorWindowKingWarResult::Show() {
    const auto places = Bracket(FWar.Players);
    FPlaces->Show(places, [this](const TUIList::Row& row, qsizetype, qsizetype who) {
        // An undecided place is drawn as an empty player, whose number is 0.
        ShowPlace(row, who < 0 ? TPVPKingPlayer() : FWar.Players[who]);
    });
    // Bracket returns its 63 places even without players, so there is a last one to read; no king
    // yet means hero 0.
    FKing->SetContext(places.last() < 0 ? 0 : FWar.Players[places.last()].HeroId);
    FBets->Show(FWar.Bets, [](const TUIList::Row& row, qsizetype, const TPVPKingBet& bet) {
        const Text& round = ROUNDS[std::min<size_t>(bet.Round, std::size(ROUNDS) - 1)];
        row.Show(u"TF_Bet"_s, FORMAT_Bet.Arg(round, bet.Who.Name));
        row.Text(u"TF_Bet"_s)->SetColor(COLOR_Bets[std::min<size_t>(bet.Outcome, std::size(COLOR_Bets) - 1)]);
    });
    // Another deployment makes sense only for a player who is still fighting, that is, in an odd
    // group.
    FSubmit.SetEnabled(FWar.Self.Fights());
}

void TProcessorWindowKingWarResult::ShowPlace(const TUIList::Row& row, const TPVPKingPlayer& player) {
    const bool isKnown = player.Uid() != 0;
    // The king's group is even like that of a beaten player, so he needs his own test.
    const bool isBeaten = !player.Fights() && player.Group != TPVPKingPlayer::GROUP_King;
    // Only an open bet counts; a decided one leaves the button free again. The player looks chosen
    // in every round he has reached, as each of his places is tested alike.
    const bool hasBet = std::ranges::any_of(FWar.Bets, [&](const TPVPKingBet& bet) {
        return bet.Outcome == TPVPKingBet::BET_Open && bet.Who.Is(player.Who);
    });
    row.Show(u"TF_Name"_s, player.Who.Name);
    // His own colour comes first, so he finds himself even after a defeat. Without isKnown an
    // empty place would match a player who takes no part, since all their numbers are 0.
    row.Text(u"TF_Name"_s)
        ->SetColor(isKnown && player.Who.Is(FWar.Self.Who) ? COLOR_Own
                   : isBeaten                              ? COLOR_Beaten
                                                           : COLOR_Fights);
    row.Text(u"TF_Name"_s)->SetTakesPointer(false);                        // it lies over the button
    row.Button(u"MC_Back"_s, !hasBet, [this, player] { AskBet(player); }); // disabled it looks chosen
    Overlayers().HintOn(row.Clip(u"MC_Back"_s),
                        isKnown ? FORMAT_Player.Arg(player.Who.Name, player.ServerName,
                                                    THero::GetLevelStrByLevel(player.Level), player.FightPower)
                                : QString(STRING_Undecided));
}

void TProcessorWindowKingWarResult::AskBet(const TPVPKingPlayer& player) {
    // The button of an undecided place stays enabled, but a click on it does nothing.
    if (player.Uid() == 0) return;
    if (!player.Fights()) return EffectGenerateText(STRING_NoFighter);
    // Keeps its own copy of the name, as a new state may replace the players while the question is
    // open.
    Ask(FORMAT_AskBet.Arg(Configured(KINGWAR_BetCost), player.Who.Name), [this, who = player.Who] {
        if (OnBet) OnBet(who);
    });
}

void TProcessorWindowKingWarResult::ButtonOnSubmit() {
    const qint32 all = ConfigValueOrNone(CONST_CONFIGVALUE::KingBattle).ToInt();
    const QString question = TUtilityString::GetText(CONST_SYSTEMLANGUAGE::STRING_Kingwar_02);
    // The question names what is left: with 5 allowed and 2 sent it says 3. The cast keeps the
    // subtraction signed.
    Ask(TUtilityString::Format(question, all - qint32(FWar.UseCount)), [this] {
        if (onSubmitDeployment) onSubmitDeployment();
    });
}

void TProcessorWindowKingWarResult::ButtonOnDeployment() {
    // Closes this window before going to the deployment; nothing is submitted on the way.
    Unmount();
    GotoShortcut(CONST_SHORTCUTS::POSITION_Function, CONST_SHORTCUTS::TYPE_Function_TacticalDeployment);
}
