/*
 * Runs the artifact window and the maze behind it: it sends the requests, keeps the answers in the
 * shared maze state and tells the three panels to redraw. A click on the map becomes a Move, its
 * answer may name an event, the event is shown or taken at once through Deal, and what comes of
 * that may be a question, another event or a battle. The state lives in TLostShenQiLogicData, so
 * it outlasts the window and is updated even while no clip is there. After most steps Info is
 * asked for again, so that the server's state replaces what was counted here.
 */
#include "Processors/Game/Lobby/Items/LostShenQi/TProcessorLostShenQiMain.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/VillageRows.h"
#include "Logics/LostShenQi/TLostShenQiLogicData.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Items/Talisman/TProcessorTalisman.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_MUSIC.h"
#include "Resources/Strings/STRING_JADE.h"
#include "Resources/Strings/STRING_LOSTSHENQI.h"

using namespace CONST_SYSTEMLANGUAGE;
using namespace STRING_LOSTSHENQI;

namespace {
constexpr quint32 RESOURCE_Maze = 0x5B000000;

// The values are compared with EventType of the rows: Found is 2, FogClears 3, Found2 4 and Hands
// 9. The numbers 5 to 7 have no name but are handled as well.
enum TEventType : quint32 { EVENT_Boss = 1, EVENT_Found, EVENT_FogClears, EVENT_Found2, EVENT_Dice = 8, EVENT_Hands };
// These are the frames of the picture clip, from 1 for the boss to 5 for the exit.
enum TPicture { PICTURE_Boss = 1, PICTURE_Dice, PICTURE_Hands, PICTURE_Quiz, PICTURE_Exit };

TLostShenQiLogicData& State() { return *SLogicsCore->LostShenQiLogicData(); }
// The price goes by how many were bought before, so it may change with each purchase.
quint32 SkipPrice() { return AtOrLast(State().TiaoGuoCostVector(), State().BuyTiaoGuoShiJianCiShu); }
quint32 ChangePrice() { return AtOrLast(State().BianGengCostVector(), State().GouMaiBianGengShiJianCiShu); }
} // namespace

void TProcessorLostShenQiMain::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_LostShenQi);
    SetLooks(RESOURCE_Maze, u"MC_LostShenQi"_s);
}

void TProcessorLostShenQiMain::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    FQuestions.Hear(Maze::Info, [this](const TLostShenQiState& state) { InfoCame(state); });
    // An answer can come while the window has no clip, and then there is no map to fill.
    FQuestions.Hear(Maze::Walked, [this](const QList<TMazeCell>& walked) {
        if (FClip) FMap->SetWalked(walked);
    });
    FQuestions.Hear(Maze::Events, [this](const QList<TMazePlace>& events) {
        if (FClip) FMap->SetEvents(events);
    });
    FPacketRoutines.Register(CONST_NETWORK::PACKETID_S2C_MAZE_Get_Award,
                             [this](TPacket& packet) { Awarded(packet.Read<TMazeAwards>()); });
}

void TProcessorLostShenQiMain::SkinDispatch(const Skin& skin) {
    FArtifacts = Create<TProcessorLostShenQi>(this, skin.Clip(u"MC_Artifacts"_s));
    FMap = Create<TProcessoriShenQiMiGongDiTu>(this, skin.Clip(u"MC_Map"_s));
    FEvent = Create<TMazeEventPanel>(this, skin.Clip(u"MC_Event"_s));
    // Wired right after creation, as the panels call these functions without testing them.
    WireArtifacts();
    WireMap();
}

void TProcessorLostShenQiMain::WireArtifacts() {
    FArtifacts->Makings().OnItemOver = [this](TInventory& item) { UIComponentsHintOnOver(item); };
    FArtifacts->Makings().OnItemOut = [this] { UIComponentsHintOnOut(); };
    FArtifacts->MakeBtnFunction = [this](const TInventory& item, quint32 artifact) {
        Forge(Maze::Forge, {TInventoryKey(item), artifact}, str10);
    };
    FArtifacts->ShengJiBackFunction = [this](const TInventory& item) {
        Forge(Maze::LevelUp, {TInventoryKey(item), 0}, str9);
    };
    FArtifacts->MC_Goto_FaQiFunction = [this] { Open<TProcessorTalisman>(); };
    FArtifacts->EnterInMiGongFunction = [this] { EnterInMiGong(); };
    FArtifacts->BuyFunction = [this] { BuyReset(); };
    // The tab outlives the window. Set back here, the next opening starts with the artifacts.
    FArtifacts->OnClose = [this] {
        FCurTabIndex = TAB_Artifacts;
        ProcessorClose();
    };
}

void TProcessorLostShenQiMain::WireMap() {
    FMap->OnMove = [this](const TMazeCell& cell) { MoveTo(cell); };
    // This leaves only the view of the map; the run goes on, and the enter button leads back to
    // it.
    FMap->OnClose = [this] { PanelVisiByIndex(TAB_Artifacts); };
    FMap->OnEvent = [this] { ShowWaiting(); };
    FMap->OnBuy = [this](Maze::TPurchaseKind kind) { BuyMore(kind); };
    FMap->OnAvoid = [this](TMazeChoice choice) { Avoid(choice); };
}

// --- Opening and closing

void TProcessorLostShenQiMain::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    // Shows the tab that was last in use, which after a battle is the map.
    PanelVisiByIndex(FCurTabIndex);
}

void TProcessorLostShenQiMain::AskServer() {
    // The artifacts need the state alone, the map also the walked cells and the events.
    if (FCurTabIndex == TAB_Map) RefreshMap();
    else SNetworkCore->PacketSend(Maze::Info.Asks);
}

void TProcessorLostShenQiMain::Unmount() {
    TProcessorLobbyWindows::Unmount();
    if (!FClip) return;
    // Otherwise an old event would still stand there at the next opening.
    FEvent->SetVisible(false);
}

void TProcessorLostShenQiMain::PanelVisiByIndex(TTab tab) {
    FCurTabIndex = tab;
    FArtifacts->SetVisible(tab == TAB_Artifacts);
    FMap->SetVisible(tab == TAB_Map);
    if (tab == TAB_Artifacts) FArtifacts->UpdateView();
    else FMap->UpdateView();
}

void TProcessorLostShenQiMain::RefreshMap() {
    // Each of the three answers redraws the map on its own, so the map needs no particular order
    // of arrival.
    for (const quint32 request : {Maze::Info.Asks, Maze::Walked.Asks, Maze::Events.Asks})
        SNetworkCore->PacketSend(request);
}

void TProcessorLostShenQiMain::InfoCame(const TLostShenQiState& state) {
    // Only the part that the server sends is overwritten; what TLostShenQiLogicData adds to it
    // stays. This comes before the test for the clip, so the state is kept even without a window.
    static_cast<TLostShenQiState&>(State()) = state;
    if (!FClip) return;
    using TMap = TProcessoriShenQiMiGongDiTu;
    // FCurClick is the cell he left, the state now holds the one he reached. From (3,4) to (2,4)
    // the old X is greater, so he went left. Y is compared first, and with no move at all it is
    // DIRECTION_Same.
    FMap->SetFangXiang(FCurClick.Y > state.CurPosition_Y   ? TMap::DIRECTION_Up
                       : FCurClick.Y < state.CurPosition_Y ? TMap::DIRECTION_Down
                       : FCurClick.X > state.CurPosition_X ? TMap::DIRECTION_Left
                       : FCurClick.X < state.CurPosition_X ? TMap::DIRECTION_Right
                                                           : TMap::DIRECTION_Same);
    FMap->UpdateView();
    FArtifacts->UpdateView();
}

// --- Artifacts

void TProcessorLostShenQiMain::Forge(const Exchange<TMazeForge>& exchange, const TMazeForge& forge,
                                     const QString& done) {
    // The view is updated only when the answer is there, so until then the list still offers what
    // was just used.
    FQuestions.Once(exchange, forge, [this, done] {
        EffectGenerateText(done);
        FArtifacts->UpdateView();
    });
}

// --- The run

void TProcessorLostShenQiMain::EnterInMiGong() {
    // Copied into the answer below, since that runs after this method has returned.
    const auto enter = [this] {
        RefreshMap();
        PanelVisiByIndex(TAB_Map);
    };
    // A new run must first be started at the server, and the map opens with its answer. A run
    // under way opens at once and shows again what was left waiting.
    if (State().CurGameState == 0)
        return void(FQuestions.Once(Maze::Start, {}, [enter] {
            // Set here without waiting for Info, as the artifact panel reads it to tell whether a
            // run is on.
            State().CurGameState = 1;
            enter();
        }));
    enter();
    ShowWaiting();
}

void TProcessorLostShenQiMain::MoveTo(const TMazeCell& cell) {
    // One step at a time: further clicks are dropped until the server has answered.
    if (FQuestions.Waits(Maze::Move)) return;
    // Taken before the step, for InfoCame to find the direction by.
    FCurClick = {State().CurPosition_X, State().CurPosition_Y};
    const QList<quint32> exit = State().OverPosition();
    // Settled before the request, because the action points may have been refreshed by the time
    // the answer comes. With 1 point left the step onto the exit still counts as leaving.
    const bool leaves = cell == TMazeCell{exit.value(0), exit.value(1)} && State().XingDongDianShu > 0;
    FQuestions.Once(Maze::Move, cell, [this, leaves](quint32 event) {
        // Kept in the state even when it is 0, which frees the neighbouring cells for the next
        // step.
        State().CurShiJianId = event;
        if (event != 0) ShowPanelByEventId(event);
        RefreshMap();
        if (leaves) Leave();
    });
}

void TProcessorLostShenQiMain::Leave() {
    // Opened before the tab changes; the event panel does not belong to either tab and stays up
    // over the artifacts.
    FEvent->Open(STRING_Exit, FORMAT_Exit.Arg(State().MiGongJiFen, State().DangQianMiGongKeHuoDeiJadeNum()),
                 {{STRING_Continue, {}}}, PICTURE_Exit);
    PanelVisiByIndex(TAB_Artifacts);
    // The artifacts are shown a second time with the answer, because their buttons depend on
    // CurGameState, which is cleared only then.
    FQuestions.Ask(Maze::Over, {}, [this] {
        State().CurGameState = 0;
        PanelVisiByIndex(TAB_Artifacts);
    });
}

void TProcessorLostShenQiMain::Awarded(const TMazeAwards& awards) {
    const auto articles = SResourcesCore->ResourceBin()->GetBinsByResourceID(CONST_DATEBASEVO::RESOURCEID_Article);
    for (const TRewardPacket& award : awards.Awards)
        if (const auto row = FindRow<TArticle>(CONST_COMMON::GetItemIDByType(award.Type, qint32(award.ID), articles)))
            EffectGenerateText(TUtilityString::Format(STRING_JADE::STRING_Tip, row->Name, award.Count));
}

// --- Events

// What he has closed without an answer.
void TProcessorLostShenQiMain::ShowWaiting() {
    // A question goes first: it is the later step of an event that has already been dealt with.
    if (State().CurQuestionID != 0) ShowQuestion(State().CurQuestionID);
    else ShowPanelByEventId(State().CurShiJianId);
}

void TProcessorLostShenQiMain::ShowPanelByEventId(quint32 id) {
    const auto event = FindRow<TMazeconfig>(id);
    // Covers 0 too, if no row has that id: with no event there is nothing to show.
    if (!event) return;
    // The boss and the two games wait for a choice. The other kinds handled here are taken at
    // once, types 5 to 7 without a text. A type not listed does nothing.
    switch (event->EventType) {
    case EVENT_Boss:
    case EVENT_Dice:
    case EVENT_Hands:
        return ShowGame(*event);
    case EVENT_FogClears:
        // Noted here at once, so the next drawing of the map shows every cell.
        State().ShiFouYiQingChuMiWu = 1;
        [[fallthrough]];
    case EVENT_Found:
    case EVENT_Found2:
        EffectGenerateText(event->EventName);
        [[fallthrough]];
    case 5:
    case 6:
    case 7:
        Deal(CHOICE_Take);
    }
}

void TProcessorLostShenQiMain::ShowGame(const TMazeconfig& event) {
    QList<TMazeEventPanel::TAnswer> answers;
    const auto add = [&](const QString& caption, quint32 choice) {
        answers += {caption, [this, choice] { Deal(choice); }};
    };
    QString text = event.EventDescribe;
    if (event.EventType == EVENT_Boss) {
        text += u'\n' + FORMAT_WinRate.Arg(event.WinRate);
        add(STRING_Fight, CHOICE_Take);
        // Skipping and changing go through Avoid, which may have to buy one first; fighting is
        // dealt straight away.
        answers += {STRING_Skip, [this] { Avoid(CHOICE_Skip); }};
        answers += {STRING_Change, [this] { Avoid(CHOICE_Change); }};
    } else {
        const auto& choices = event.EventType == EVENT_Dice ? QStringList{STRING_Low, STRING_High}
                                                            : QStringList{STRINGS_Hands.begin(), STRINGS_Hands.end()};
        // The choices of a game count on from CHOICE_Game, which is 3: low is sent as 3 and high
        // as 4, the three hands as 3, 4 and 5.
        for (qsizetype i = 0; i < choices.size(); ++i) add(choices[i], CHOICE_Game + quint32(i));
    }
    const int picture = event.EventType == EVENT_Boss   ? PICTURE_Boss
                        : event.EventType == EVENT_Dice ? PICTURE_Dice
                                                        : PICTURE_Hands;
    FEvent->Open(event.EventName, text, answers, picture);
}

void TProcessorLostShenQiMain::Deal(quint32 choice) {
    // The event is remembered along with the request, because the state may name another one when
    // the answer comes.
    FQuestions.Once(Maze::Deal, choice, [this, choice, event = State().CurShiJianId](const TMazeDealt& dealt) {
        Dealt(event, choice, dealt);
    });
}

void TProcessorLostShenQiMain::Dealt(quint32 id, quint32 choice, const TMazeDealt& dealt) {
    State().TempValue = dealt.Reward;
    const auto event = FindRow<TMazeconfig>(id);
    // Without a row the type is 0, which matches no kind of event, so no battle starts.
    const quint32 type = event ? event->EventType : 0;
    // Only the games have an outcome to show. Skip, change and take lie below CHOICE_Game.
    if (choice >= CHOICE_Game) {
        const bool dice = type == EVENT_Dice;
        // The remainder keeps the index within the three hands: an outcome of 4 shows hand 1.
        const QString outcome = dice ? QString::number(dealt.Outcome) : QString(STRINGS_Hands[dealt.Outcome % 3]);
        FEvent->Open(event ? event->EventName : QString(),
                     (dice ? FORMAT_Dice : FORMAT_Hand).Arg(outcome) + u'\n' + FORMAT_GainedPoints.Arg(dealt.Reward),
                     {{STRING_Continue, {}}}, dice ? PICTURE_Dice : PICTURE_Hands);
    }
    if (dealt.Kind == TMazeDealt::KIND_GoesAhead) {
        // The question uses the same panel, so it takes the place of a result shown above.
        if (dealt.Next != 0) ShowQuestion(dealt.Next);
        if (type == EVENT_Boss)
            BattleStart({.BattleType = CONST_BATTLE::BattleType_MiGong, .Identifier = CONST_MUSIC::ID_SCENE_Arena});
    } else if (dealt.Kind == TMazeDealt::KIND_Changed) {
        EffectGenerateText(str11);
        // The new event must be in the state before it is shown: Deal reads it from there, and
        // some kinds are dealt at once.
        State().CurShiJianId = dealt.Next;
        ShowPanelByEventId(dealt.Next);
    }
    SNetworkCore->PacketSend(Maze::Info.Asks);
}

void TProcessorLostShenQiMain::ShowQuestion(quint32 id) {
    const auto question = FindRow<TNinjiaQuestions>(id);
    if (!question) return;
    QList<TMazeEventPanel::TAnswer> answers;
    // Answers are numbered from 1. The list is still empty when the first one is made, so its
    // number is 0 + 1.
    for (const QString& answer : question->Answers)
        answers += {answer, [this, number = quint32(answers.size()) + 1] { Answer(number); }};
    FEvent->Open(STRING_Quiz, question->Questions, answers, PICTURE_Quiz);
}

void TProcessorLostShenQiMain::Answer(quint32 answer) {
    FQuestions.Once(Maze::Answer, answer, [this](const TMazeAnswered& answered) {
        State().TempValue = answered.Reward;
        EffectGenerateText(
            TUtilityString::Format(answered.Right ? LostShenQi_Right : LostShenQi_Wrong, answered.Reward));
        RefreshMap();
    });
}

// --- What is paid for

// He skips or changes the event. Without one left he buys it first; the server takes both in this order.
void TProcessorLostShenQiMain::Avoid(TMazeChoice choice) {
    if (FQuestions.Waits(Maze::Buy)) return; // for the next price
    const bool skips = choice == CHOICE_Skip;
    // The choice is taken as a change unless it is CHOICE_Skip, so callers pass one of these two.
    const bool left = (skips ? State().ShengYuTiaoGuoCiShu() : State().ShengYuBianGengCiShu()) > 0;
    // One that is left costs nothing. The price is needed again only when the count is at 0.
    const quint32 price = left ? 0 : skips ? SkipPrice() : ChangePrice();
    const QString text = left ? TUtilityString::Format(skips ? LostShenQi_Skip : LostShenQi_Change)
                              : TUtilityString::Format(skips ? LostShenQi_BuyAndSkip : LostShenQi_BuyAndChange, price);
    // Whether one has to be bought is settled before the player is asked, so that what he agreed
    // to is what happens.
    Pay({.Cost = qint32(price), .Text = text, .AskAlways = true}, [this, choice, skips, left] {
        if (!left) Buy(skips ? Maze::BUY_Skip : Maze::BUY_Change);
        Deal(choice);
    });
}

void TProcessorLostShenQiMain::BuyMore(Maze::TPurchaseKind kind) {
    if (FQuestions.Waits(Maze::Buy)) return; // for the next price
    // Actions have their own list of prices; skips and changes cost the same here as in Avoid.
    const auto price = kind == Maze::BUY_Actions
                           ? AtOrLast(State().XingDongLiBuyCostVector(), State().GouMaiXIngDongDianCiShu)
                       : kind == Maze::BUY_Skip ? SkipPrice()
                                                : ChangePrice();
    const QString text =
        kind == Maze::BUY_Actions
            ? TUtilityString::Format(LostShenQi_BuyActions, price, State().BuyXingDongOneTimeNum())
            : TUtilityString::Format(kind == Maze::BUY_Skip ? LostShenQi_BuySkip : LostShenQi_BuyChange, price);
    Pay({.Cost = qint32(price), .Text = text}, [this, kind] { Buy(kind); });
}

void TProcessorLostShenQiMain::Buy(Maze::TPurchaseKind wanted) {
    // Counting goes by the kind in the answer, not by the one asked for, and happens only once the
    // server has answered. Until then the old price would still be offered, which is why Avoid and
    // BuyMore wait.
    FQuestions.Once(Maze::Buy, wanted, [this](quint32 kind) {
        TLostShenQiLogicData& maze = State();
        if (kind == Maze::BUY_Skip) ++maze.BuyTiaoGuoShiJianCiShu;
        if (kind == Maze::BUY_Change) ++maze.GouMaiBianGengShiJianCiShu;
        if (kind == Maze::BUY_Actions) {
            ++maze.GouMaiXIngDongDianCiShu;
            // One purchase brings several points: 2 points and 5 to a purchase make 7, while the
            // count of purchases goes up by 1.
            maze.XingDongDianShu += maze.BuyXingDongOneTimeNum();
        }
        FMap->UpdateView();
    });
}

void TProcessorLostShenQiMain::BuyReset() {
    const TLostShenQiLogicData& maze = State();
    // While runs are left the text says so, since a reset is not needed yet.
    const bool used = maze.BeginMiGongCishu >= maze.MoRenMiGongCishu();
    // Both are made signed before the subtraction, as 2 less 3 would otherwise wrap to a huge
    // number instead of -1.
    const qint32 left = qint32(maze.VipCanRestCount()) - qint32(maze.YiJingChongZhiCishu);
    const QString text = used ? TUtilityString::Format(LostShenQi_Reset, maze.RestCost(), left)
                              : TUtilityString::Format(LostShenQi_RunsLeft, maze.RestCost());
    Pay({.Cost = qint32(maze.RestCost()), .Text = text, .AskAlways = true}, [this] {
        FQuestions.Once(Maze::Reset, {}, [this] {
            EffectGenerateText(str8);
            // The new number of runs is not worked out here. It comes with Info, whose answer also
            // redraws the enter button.
            SNetworkCore->PacketSend(Maze::Info.Asks);
        });
    });
}
