/*
 * Plays a list of steps on the running game as a player would: it clicks, types, reads, buys and
 * compares, and prints what goes wrong. Frame runs once a frame, follows whether the game is at
 * rest and where its lobby is, then takes the next step and hands it to Do, which finds the verb
 * in a table. A step that isn't finished puts itself back at the front of FSteps, so long tasks
 * such as pressing each button go on by one click a turn. Failures pass through Fail, which sorts
 * out the known ones. Purchases are checked against the server's world, which runs in this same
 * process.
 */
#include "walk/StepPlayer.h"

#include "Externals/TExternalCore.h"
#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Painters/TPainterText.h"
#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/UI/TUIRoot.h"
#include "Platform/Clock.h"
#include "Platform/Display/TextField.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/LobbyTables.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Processors/Game/Windows/TUIWindowConfirmation.h"
#include "Processors/Game/Windows/TUIWindowInformation.h"
#include "Processors/TApplication.h"
#include "Rendering/Overlayers/TOverlayerHint.h"
#include "devserver/Controls.h"
#include "devserver/World.h"

#include <QCoreApplication>
#include <QPainter>
#include <QRegularExpression>

#include <poll.h>
#include <unistd.h>

namespace {
// So many frames in a row without traffic or loading before the game counts as still.
constexpr int FRAMES_Still = 10;
constexpr qint64 TIME_Start = 180'000, TIME_Until = 60'000; // at most
constexpr qint64 TIME_Still = 40, TIME_Step = 8'000;        // nothing loads for so long; at most for each step
constexpr qsizetype PRESSES_Stop = 100;                     // at most, while the walk buys
constexpr int TIMES_Purchase = 60;                          // at most, one after the other: they count as one press
constexpr qint64 TIME_Picture = 700;                        // until nothing moves any more

// Visits what lies inside a part before the part itself, but not the node it starts from. Hidden
// branches are skipped whole. A part without a name gets the path of its parent, so a nameless
// text in "Shop/Row" is also visited as "Shop/Row". The visitor must not add or remove children,
// as the count is taken beforehand.
template <class F> void EachPart(DisplayNode* node, const QString& path, const F& visit) { // topmost first
    auto* box = dynamic_cast<DisplayContainer*>(node);
    for (int i = box ? box->Count() : 0; i-- > 0;) {
        DisplayNode* child = box->ChildAt(i);
        if (!child->Shows()) continue;
        const QString name = child->Name().isEmpty() ? path
                             : path.isEmpty()        ? child->Name()
                                                     : path + u'/' + child->Name();
        EachPart(child, name, visit);
        visit(*child, name);
    }
}

bool IsClose(const QString& path) { return path.contains(u"close"_s, Qt::CaseInsensitive); }

// Climbs as long as everything shows. Only when it gets past the top, to null, is the part itself
// and all around it visible.
bool Seen(const DisplayNode* node) {
    if (!node || !node->GetStage()) return false;
    while (node && node->Shows()) node = node->Parent();
    return !node;
}
// Asks what lies topmost at the centre and climbs from there. A hit on something inside the part
// counts as well, but a part covered at its centre doesn't, even if its edges are free.
bool Reached(Stage& stage, const DisplayNode& node) { // nothing lies over it
    const DisplayNode* under = stage.NodeUnder(node.BoundsIn(&stage).center());
    while (under && under != &node) under = under->Parent();
    return under;
}

// Steps that need what has just opened: until it has faded in, and knows what it shows, it loses a click.
bool NeedsPicture(const QString& step) {
    static const QSet<QString> steps{u"shot"_s, u"click"_s, u"press"_s, u"down"_s, u"hover"_s};
    return steps.contains(step.section(u'=', 0, 0));
}

// A name is required because presses are remembered by path, and a nameless part would share that
// of its parent.
bool CanBePressed(const DisplayNode& node) {
    return !node.Name().isEmpty() && (node.ButtonMode() || node.HasListener(Pointer::Click));
}
QSet<QString> Pressable(Stage& stage) {
    QSet<QString> paths;
    EachPart(&stage, {}, [&](DisplayNode& node, const QString& path) {
        if (CanBePressed(node)) paths += path;
    });
    return paths;
}

// Dots are thousands marks here: "1.250" is read as 1250. The second pattern takes only a number
// that follows "até".
const QRegularExpression NUMBER(u"(\\d[\\d.]*)"_s), UPTO(u"até (\\d[\\d.]*)"_s);
QList<quint64> NumbersIn(DisplayNode& node, const QRegularExpression& number = NUMBER) {
    QList<quint64> numbers;
    EachPart(&node, {}, [&](DisplayNode& part, const QString&) {
        // Tags are removed first, or the digits of a font size or colour would pass for prices.
        static const QRegularExpression markup(u"<[^>]*>"_s);
        QString text; // tooltips paint theirs
        if (const auto* field = dynamic_cast<TextField*>(&part)) text = field->Text();
        else if (const auto* painter = dynamic_cast<TPainterText*>(&part))
            text = QString(painter->Text()).remove(markup);
        for (const auto& found : number.globalMatch(text)) numbers += found.captured(1).remove(u'.').toULongLong();
    });
    return numbers;
}

// The first player with a connection. The pointer leads into the world's own record, so it isn't
// kept across frames.
Player* Buyer() {
    for (auto& [name, player] : World::Here().Players())
        if (player.Connection) return &player;
    return nullptr;
}
// In the same order as the sums from Taken, which CheckPrice goes through by the same index.
const QString MONEY[] = {u"gold"_s, u"silver"_s};
// Sums that only grow with spending, so the difference between two readings is the price, whatever
// has been added to the purse meanwhile.
QList<quint64> Taken() { // ever; gifts count as gold
    using namespace CONST_CHARACTER;
    const Player* player = Buyer();
    if (!player) return {};
    return {player->Taken[BASEINFOINDEX_Gold] + player->Taken[BASEINFOINDEX_GiftCertificate],
            player->Taken[BASEINFOINDEX_SilverCoin]};
}
// Purse, spending and rest time are set to 0, so two copies are equal when a press has changed
// nothing else.
Value KeptBesideMoney() { // and what he has spent
    const Player* player = Buyer();
    Value all = player ? player->All() : Value(), character = all[u"Character"];
    for (const QString& money : {u"Gold"_s, u"SilverCoin"_s, u"GiftCertificate"_s}) character.Set(money, 0);
    for (const QString& count : {u"Spent"_s, u"RestedUntil"_s}) all.Set(count, 0);
    all.Set(u"Character"_s, character);
    return all;
}

TApplication* Game() { // none between two of them
    return Session::Running() ? dynamic_cast<TApplication*>(Session::Current().Root().Get()) : nullptr;
}
// Goes down five levels at most, which keeps the search short although it is made every frame.
TProcessorLobby* FindLobby(DisplayNode* node, int depth = 0) {
    if (auto* lobby = dynamic_cast<TProcessorLobby*>(node)) return lobby;
    auto* box = dynamic_cast<DisplayContainer*>(node);
    if (box && depth < 5)
        for (const auto& child : box->Children())
            if (auto* found = FindLobby(child.Get(), depth + 1)) return found;
    return nullptr;
}
} // namespace

StepPlayer::StepPlayer(Stage& stage, const QStringList& steps) : FStage(stage), FSteps(steps) {
    // Errors that the game reports also arrive here. The handler refers to this object, so the
    // destructor has to put the former one back.
    FBefore = SetReporter([this](const QString& error) { Fail(error); });
    // A lone "-" is no step: it means that steps are read from the input as they come, and it is
    // taken out of the list.
    FByHand = FSteps.removeAll(u"-"_s) > 0;
    FTime.start();
    FRested.start();
}

StepPlayer::~StepPlayer() { SetReporter(FBefore); }

// FAt is the name of the current stop, if there is one. An error there is looked up as "Stop:
// error" and as "*: error", which holds for every stop. A known one is only marked as met. Others
// count each time, but at a stop the same text is printed once.
void StepPlayer::Fail(const QString& error) {
    const QString text = FAt.isEmpty() ? error : FAt + u": "_s + error;
    for (const QString& known : {text, u"*: "_s + error})
        if (FKnown.contains(known)) return void(FMet.insert(known));
    if (FAt.isEmpty()) printf("ERROR after %s: %s\n", qUtf8Printable(FStep), qUtf8Printable(text));
    else if (!FMet.contains(text)) printf("%s\n", qUtf8Printable(text));
    FMet.insert(text);
    ++FErrors;
    fflush(stdout);
}

bool StepPlayer::IsConnected() {
    return Game() && SNetworkCore->Transceiver().ConnectionState() == TTransceiver::CONNECTIONSTATE_Connected;
}

bool StepPlayer::Still() const {
    if (!Game()) return false;
    // While connected, the line has to be silent. After a lost connection the game counts as still
    // too, so that steps can deal with the message about it. Before the first connection it never
    // does.
    const bool ready = IsConnected() ? SNetworkCore->Transceiver().SilenceDetection() : FWasConnected;
    return ready && !SResourcesCore->Loading();
}

// A new player takes the one that is offered.
void StepPlayer::MakeCharacter() {
    DisplayNode* button = nullptr;
    EachPart(&FStage, {}, [&](DisplayNode& node, const QString&) {
        if (node.Name() == u"Btn_CreateRole"_s) button = &node;
    });
    if (!button) return;
    FStage.ClickAt(button->BoundsIn(&FStage).center());
    // Starts the count again, so the game has ten still frames to answer before the button is
    // clicked once more.
    FStill = 0;
}

void StepPlayer::Enter() {
    const auto* root = Game();
    if (FStill >= FRAMES_Still && root && root->UIRoot()) FLobby = FindLobby(root->UIRoot());
    // A lobby that shows no plate yet can't take steps, so it is looked for again in the next
    // frame.
    if (FLobby && !FLobby->ActivePlate()) FLobby = nullptr;
    if (FLobby) FSince.start();
    else if (FStill >= FRAMES_Still) MakeCharacter();
    if (FLobby || (FSince.isValid() ? FSince : FTime).elapsed() < TIME_Start) return; // a lost one has as long again
    const QString picture = u"build/stuck.png"_s;
    // The picture is saved before the failure is told, since the message names it.
    FStage.Snapshot().save(picture);
    Fail(u"The game did not come as far as the lobby. It waits for %1; see %2"_s.arg(Awaited(), picture));
    FDone = true;
}

// Asks in the order in which the game starts and names the first thing that is lacking: launcher,
// connection, login, downloads, lobby.
QString StepPlayer::Awaited() const {
    if (!Game()) return u"the launcher"_s;
    const auto& line = SNetworkCore->Transceiver();
    if (line.ConnectionState() != TTransceiver::CONNECTIONSTATE_Connected)
        return u"the connection, in state %1"_s.arg(line.ConnectionState());
    if (!line.SilenceDetection()) return u"the login"_s;
    if (SResourcesCore->Loading()) return u"downloads, %1 of them primary"_s.arg(SResourcesCore->PrimaryCount());
    return u"the lobby: "_s + TProcessor::Diagnostico();
}

// Steps that come one a line, from the very first picture on; a line "ready" tells that all before have been done.
void StepPlayer::Listen() {
    if (!std::exchange(FReady, true)) puts("ready");
    fflush(stdout);
    pollfd input{STDIN_FILENO, POLLIN, 0};
    constexpr int FRAME = 20;
    // Waits for 20 ms at most, so the game goes on running while no steps arrive.
    if (poll(&input, 1, FRAME) <= 0) return;
    QByteArray lines;
    do { // a step may come in several parts
        char part[4096];
        const auto count = read(STDIN_FILENO, part, sizeof part);
        if (count <= 0) break;
        lines.append(part, count);
    } while (!lines.endsWith('\n') && poll(&input, 1, FRAME) > 0);
    // The input was ready and yet gave nothing, which means that it has ended.
    if (lines.isEmpty()) return void(FDone = true);
    FSteps += QString::fromUtf8(lines).split(u'\n', Qt::SkipEmptyParts);
    // "ready" is told once for each batch, when the list has run empty and Listen is called again.
    FReady = false;
}

void StepPlayer::Frame() {
    FStill = Still() ? FStill + 1 : 0;
    // FRested measures the time since the last unrest, whereas FStill counts frames. Both have to
    // be enough, as frames may follow each other quickly.
    if (FStill == 0) FRested.restart();
    // Even the last step of a batch gets its wait before "ready" is told.
    if (FByHand && FSteps.isEmpty()) return FSince.isValid() && FSince.elapsed() < FWait ? void() : Listen();
    if (FByHand || FLobby) { // a game that has lost its connection begins anew
        const auto* root = Game();
        // Looked up in each frame, because the old lobby goes away with its game. FWasConnected
        // holds only as long as there is one.
        FLobby = root && root->UIRoot() ? FindLobby(root->UIRoot()) : nullptr;
        FWasConnected = FLobby && (FWasConnected || IsConnected());
    }
    if (!FByHand && !FLobby) return Enter();
    if (!FSince.isValid()) FSince.start();
    // With a delay of 500 ms this is 1000, so the game must have rested for 1040 ms before the
    // next step.
    const qint64 answers = 2 * GamePlayer::Delay; // one may lead to the next question
    const bool rested = FStill >= FRAMES_Still && FRested.elapsed() >= TIME_Still + answers;
    // FWait is kept in any case. The rest is not asked of a repeated step, and after 8 seconds the
    // walk goes on without it.
    if (FSince.elapsed() < FWait || (!rested && !FAgain && FSince.elapsed() < TIME_Step)) return;
    if (FSteps.isEmpty()) return void(FDone = true);
    if (!FAgain && FRested.elapsed() < TIME_Picture && FSince.elapsed() < TIME_Step && NeedsPicture(FSteps.first()))
        return;
    FStep = FSteps.takeFirst();
    FWait = 0;
    // Only a new step starts this clock. Later measures by it over all the turns that the step
    // takes.
    if (!std::exchange(FAgain, false)) FWaited.start();
    try {
        Do(FStep.section(u'=', 0, 0), FStep.section(u'=', 1));
    } catch (...) {
        // A step that fails is told and left behind: the list goes on with the next one.
        Fail(CurrentError());
    }
    FSince.restart();
    FRested.restart();
    FStill = 0;
    fflush(stdout);
}

// A question takes no answer before it can have been read.
bool StepPlayer::Unread() const {
    bool found = false;
    EachPart(&FStage, {}, [&](DisplayNode& node, const QString&) {
        const auto* question = dynamic_cast<TUIWindow*>(&node);
        found = found || (question && !question->TakesAnswers());
    });
    return found;
}

void StepPlayer::Do(const QString& verb, const QString& what) {
    if ((verb == u"click"_s || verb == u"press"_s || verb == u"buying"_s) && Unread()) {
        // The step goes back unchanged and is tried again in the next frame, without waiting for
        // rest.
        FSteps.prepend(FStep);
        FAgain = true;
        return;
    }
    // These work on the lobby and what it shows, so they wait up to a minute for it and fail with
    // what is still lacking.
    static const QSet<QString> inLobby{u"open"_s, u"button"_s, u"close"_s, u"press"_s,
                                       u"walk"_s, u"visit"_s,  u"peace"_s};
    const bool isThere = FLobby && (FLobby->ActivePlate() || verb == u"peace"_s); // a fight has no plate
    if (inLobby.contains(verb) && !isThere) {
        if (Later(TIME_Until)) return;
        throw Failure(u"The game is not in the lobby. It waits for "_s + Awaited());
    }
    // Built anew for each step, as the entries refer to its argument. Those that throw are told by
    // Frame, like an unknown verb.
    const std::map<QString, TPlayed> steps{
        {u"open"_s, [&] { Open(what); }},
        {u"button"_s,
         [&] {
             // Numbers left out count as 0.
             const QStringList numbers = what.split(u',');
             if (!FLobby->OpenShortcut(numbers.value(0).toUInt(), numbers.value(1).toUInt(), numbers.value(2).toInt()))
                 throw Failure(u"No feature stands behind this button"_s);
         }},
        {u"close"_s, [&] { FLobby->ProcessorWindowsSwitch(nullptr); }},
        {u"click"_s, [&] { FStage.ClickAt(Place(what)); }},
        {u"press"_s, [&] { Press(what); }},
        {u"hover"_s, [&] { FStage.PointerMove(Place(what)); }},
        {u"down"_s, [&] { FStage.PointerDown(Place(what)); }},
        {u"up"_s, [&] { FStage.PointerUp(Place(what)); }},
        {u"type"_s, [&] { Type(what); }},
        {u"set"_s, [&] { Set(what.section(u':', 0, 0), what.section(u':', 1)); }},
        {u"day"_s,
         [&] {
             World& world = World::Here();
             const qint64 midnight = world.Today().addDays(1).startOfDay().toSecsSinceEpoch();
             // Without a number it skips one day. Otherwise it stops that many seconds before
             // midnight: at 22:00, "day=60" skips 7200 - 60 = 7140 seconds, to 23:59.
             world.Skip(what.isEmpty() ? DAY : midnight - world.Now() - what.toInt());
         }},
        {u"wait"_s, [&] { FWait = what.toInt(); }},
        {u"see"_s,
         [&] {
             if (!Reads(what)) throw Failure(u"%1 can't be read"_s.arg(what));
         }},
        {u"miss"_s,
         [&] {
             if (Reads(what)) throw Failure(u"%1 can be read"_s.arg(what));
         }},
        {u"until"_s,
         [&] {
             if (Reads(what)) return;
             if (!Later(TIME_Until)) throw Failure(u"%1 did not come"_s.arg(what));
         }},
        {u"shot"_s,
         [&] {
             if (!FStage.Snapshot().save(what)) throw Failure(what + u" can't be written"_s);
         }},
        {u"film"_s, [&] { Film(what); }},
        {u"cut"_s, [&] { Cut(); }},
        {u"texts"_s, [&] { List(true); }},
        {u"parts"_s, [&] { List(false); }},
        {u"buy"_s,
         [&] {
             FBuys = true;
             // What can be pressed at this moment belongs to the lobby itself, and Buy leaves it
             // alone at every stop.
             FBars = Pressable(FStage);
         }},
        {u"slow"_s, [&] { GamePlayer::Delay = what.isEmpty() ? 500 : what.toInt(); }},
        {u"midnight"_s, [&] { FMidnight = true; }},
        {u"relogin"_s, [&] { FRelogin = true; }},
        {u"login"_s, [&] { LogInAnew(what == u"servers"_s); }},
        {u"peace"_s, [&] { LeaveFight(); }},
        {u"read"_s, [&] { FReadThen = ReadOpen(); }},
        {u"compare"_s, [&] { CompareWithRead(what); }},
        {u"walk"_s, [&] { Walk(); }},
        {u"walked"_s, [&] { Walked(); }},
        {u"visit"_s, [&] { Visit(what); }},
        {u"come"_s, [&] { Come(what); }},
        {u"arrived"_s, [&] { Arrived(what); }},
        {u"buying"_s, [&] { Buy(); }},
        {u"home"_s, [&] { GoHome(); }},
        {u"left"_s, [&] { Left(); }},
    };
    const auto step = steps.find(verb);
    if (step == steps.end()) throw Failure(u"No step is called "_s + verb);
    step->second();
}

// The same step again in the next frame, unless it has waited for long enough.
bool StepPlayer::Later(qint64 most) {
    // False tells the caller that time is up, and most of them throw then. True means that the
    // step is back at the front, and the caller has to return.
    if (FWaited.elapsed() > most) return false;
    FSteps.prepend(FStep);
    return FAgain = true;
}

// The topmost part whose path ends with this.
DisplayNode& StepPlayer::Find(const QString& path) const {
    DisplayNode* found = nullptr;
    EachPart(&FStage, {}, [&](DisplayNode& node, const QString& at) {
        // Compares whole names: "Btn_OK" fits "Window/Btn_OK" but not "Window/MyBtn_OK". Nameless
        // parts are left out, since they carry the path of their parent.
        if (!found && !node.Name().isEmpty() && (at == path || at.endsWith(u'/' + path))) found = &node;
    });
    if (!found) throw Failure(u"Nothing that shows is called "_s + path);
    return *found;
}

QPointF StepPlayer::Place(const QString& what) const {
    // "510,310" is a place on the stage. Anything else is the name of a part, whose centre is
    // taken.
    const QStringList numbers = what.split(u',');
    if (numbers.size() == 2) return {numbers[0].toDouble(), numbers[1].toDouble()};
    return Find(what).BoundsIn(&FStage).center();
}

bool StepPlayer::Reads(const QString& text) const {
    bool found = false;
    EachPart(&FStage, {}, [&](DisplayNode& node, const QString&) {
        const auto* field = dynamic_cast<TextField*>(&node);
        // Line breaks and runs of spaces count as one space, and case doesn't matter.
        found = found || (field && field->Text().simplified().contains(text, Qt::CaseInsensitive));
    });
    return found;
}

void StepPlayer::Set(const QString& caption, const QString& value) {
    const auto control = Controls::All().find(caption);
    if (control == Controls::All().end()) throw Failure(u"The control page has no %1"_s.arg(caption));
    for (auto& [name, player] : World::Here().Players())
        if (player.Connection) control->second.Set(player, value);
}

void StepPlayer::Type(const QString& what) {
    // A part that is no text field makes the cast throw, which fails the step.
    auto& field = dynamic_cast<TextField&>(Find(what.section(u':', 0, 0)));
    // With everything selected, the insertion replaces the old text instead of adding to it.
    field.Select(0, field.Length());
    field.Insert(what.section(u':', 1));
}

// Each button of what is open, one a turn, and the texts that it brings. What is asked is agreed to, what lies over the
// next button is closed, and what closes is opened anew.
void StepPlayer::Press(const QString& without) {
    // Tells first what the press of the last turn has brought, before a new one changes the stage.
    TellPressed();
    DisplayNode *question = nullptr, *close = nullptr;
    EachPart(&FStage, {}, [&](DisplayNode& node, const QString&) {
        // Parts come topmost first, so the first button that can be reached belongs to the window
        // on top.
        if (!question && (dynamic_cast<TUIWindowConfirmation*>(&node) || dynamic_cast<TUIWindowInformation*>(&node))) {
            DisplayNode* ok = static_cast<TUIWindow&>(node).ButtonOK();
            if (ok && Reached(FStage, *ok)) question = ok; // a notice may lie over a question
        }
        if (!close && IsClose(node.Name()) && Reached(FStage, node)) close = &node;
    });
    if (question) return PressNow(*question);

    // A window lies over the plate and goes first.
    auto* open = FLobby->ActiveWindow() ? static_cast<DisplayNode*>(FLobby->ActiveWindow()) : FLobby->ActivePlate();
    if (!FPressed) {
        // The argument is a pattern of paths to leave out. Without one, what leads to the town is
        // left out.
        const QRegularExpression left(without.isEmpty() ? u"Town"_s : without);
        EachPart(open, {}, [&](DisplayNode& node, const QString& path) {
            if (node.ButtonMode() && !node.Name().isEmpty() && !IsClose(path) && !path.contains(left))
                FButtons.emplace_back(&node);
        });
        FPressed = open;
    }
    if (open != FPressed)
        if (auto* window = dynamic_cast<TProcessorLobbyWindows*>(FPressed)) FLobby->ProcessorWindowsSwitch(window);
    while (!FButtons.empty()) {
        const Weak<DisplayNode> button = FButtons.back();
        const bool reached = Seen(button.Get()) && Reached(FStage, *button.Get());
        // Something covers the button: it is closed, and the button stays in the list for the next
        // turn. FClosed remembers the close button, so that one which doesn't help isn't clicked
        // for ever. The button is then dropped and told as COVERED.
        if (Seen(button.Get()) && !reached && close && std::exchange(FClosed, close) != close) return PressNow(*close);
        FButtons.pop_back();
        if (reached) {
            FClosed = nullptr;
            return PressNow(*button.Get());
        }
        if (Seen(button.Get())) printf("press %s  COVERED\n", qUtf8Printable(button->Name()));
    }
    // Nothing is put back here, so the step ends, and the next "press" makes a new list.
    FPressed = FClosed = nullptr;
}

void StepPlayer::PressNow(DisplayNode& button) {
    FPressedName = button.Name();
    FStage.ClickAt(button.BoundsIn(&FStage).center());
    FSteps.prepend(FStep);
    FAgain = true;
    // Time for a question to the server and the one that may follow: 500 ms, or 1500 with a delay
    // of 500.
    FWait = 500 + 2 * GamePlayer::Delay;
}

// Everything at a stop of the walk, and what comes of it. Questions are agreed to.
void StepPlayer::BeginToBuy() {
    for (const QString& money : {u"Gold"_s, u"Silver"_s}) Set(money, u"1000000"_s);
    // Starts from an empty record. First holds what could be pressed on arrival, which is how
    // KeyOf tells it from what opens later.
    FBuying = {.First = Pressable(FStage)};
    FClosed = nullptr;
    // Put before the steps that remain: buy, leave a fight that may have begun, then go home.
    FSteps = QStringList{u"buying"_s, u"peace"_s, u"home"_s} + FSteps;
}

void StepPlayer::Buy() {
    // Judges the press of the last turn, so it has to come before the stage or the record is
    // touched.
    CheckPrice();
    // What leads away, ends something, or goes on by itself.
    static const QRegularExpression LEFT(
        u"Town|Fight|Battle|Challenge|Attack|_Rob|Quit|Leave|Exit|Delete|Recharge|Automatic"_s,
        QRegularExpression::CaseInsensitiveOption);
    const TProcessorGame* stop = FLobby->FeatureByName(FAt).Get();
    // The last press may have closed the stop or led to another feature.
    if (stop != FLobby->ActiveWindow() && stop != FLobby->ActivePlate()) Open(FAt);
    QString key;
    DisplayNode *next = BuyAgain(key), *close = nullptr;
    const bool again = next;
    bool covered = false;
    EachPart(&FStage, {}, [&](DisplayNode& node, const QString& path) {
        if (next || !CanBePressed(node) || FBars.contains(path) || node.Name().contains(LEFT)) return;
        const bool reached = Reached(FStage, node);
        // Ways out are not pressed for their own sake, but kept for when something lies over the
        // buttons.
        if (IsClose(path) || path.contains(u"Cancel"_s)) {
            if (!close && reached) close = &node;
            return;
        }
        key = KeyOf(path);
        // Each key is pressed once, apart from repeated purchases, so the walk comes to an end.
        if (FBuying.Pressed.contains(key)) return;
        if (reached) next = &node;
        else covered = true;
    });
    if (next) {
        FBuying.Pressed += key;
        // Remembers the button of the first view that leads to what opens from here on.
        if (FBuying.First.contains(key)) FBuying.Led = key;
        FClosed = nullptr;
    } else if (covered && std::exchange(FClosed, close) != close) {
        next = close;
    }
    if (!next && FBuying.Presses == 0 && Later()) return; // something may still fade out above it
    // Repeated purchases don't count towards the limit. When nothing is left or the 100 presses
    // are used up, the step isn't put back and thereby ends.
    if (!next || (!again && ++FBuying.Presses > PRESSES_Stop)) return;

    // The price stands on the button, in its tip, or in the smallest part around it that has more numbers.
    const QPointF place = next->BoundsIn(&FStage).center();
    if (again) FStage.PointerMove({}); // the tip went with the last press
    // The pointer has to be over the button before the hints are read below, because the tip is
    // shown for it.
    FStage.PointerMove(place);
    FBuying.Before = std::exchange(FPressedName, key);
    const auto own = FBuying.Named = NumbersIn(*next);
    bool asks = false;
    for (DisplayNode* near = next; near; near = near->Parent()) {
        // Climbs until a part has more numbers than the button, and then stays with that. A button
        // without any in a row that says "50" gives 50, and what lies further out isn't added.
        if (FBuying.Named.size() == own.size()) FBuying.Named = NumbersIn(*near);
        asks = asks || dynamic_cast<TUIWindowConfirmation*>(near);
    }
    EachPart(&FStage, {}, [&](DisplayNode& node, const QString&) {
        if (dynamic_cast<TOverlayerHint*>(&node)) FBuying.Named += NumbersIn(node);
    });
    if (asks) FBuying.Agreed += FBuying.Named; // it may be about all that follows
    FBuying.Most = 0;
    for (const quint64 most : NumbersIn(FStage, UPTO)) FBuying.Most = std::max(FBuying.Most, most);
    // Both records are taken right before the click, so that CheckPrice sees the effect of this
    // press alone.
    FBuying.Taken = Taken();
    FBuying.Kept = KeptBesideMoney();
    FStage.ClickAt(place);
    FSteps.prepend(FStep);
    FAgain = true;
    FWait = again && !asks ? 50 : 200;
}

// With what led to it: there may be the same button for each item.
QString StepPlayer::KeyOf(const QString& path) const {
    // If "Item1" opens a panel, its "Panel/Buy" becomes "Item1>Panel/Buy". After "Item2" the same
    // button has another key and is pressed too.
    return FBuying.First.contains(path) ? path : FBuying.Led + u'>' + path;
}

// The same purchase once more, unless the last one was refused.
DisplayNode* StepPlayer::BuyAgain(QString& key) {
    DisplayNode* next = nullptr;
    // Unpaid goes up with each press that takes nothing. For a purchase made of question and
    // answer, Paid holds two keys, so the question may cost nothing without ending the series. A
    // third press in a row without payment does.
    if (FBuying.Times < TIMES_Purchase && FBuying.Unpaid <= FBuying.Paid.size())
        EachPart(&FStage, {}, [&](DisplayNode& node, const QString& path) {
            if (next || !FBuying.Paid.contains(KeyOf(path)) || !CanBePressed(node) || !Reached(FStage, node)) return;
            next = &node;
            key = KeyOf(path);
        });
    // Forgets the series, so that later presses don't take it up again.
    if (!next) FBuying.Paid.clear();
    return next;
}

// What the press has taken from the purse must have been named before, and something must have come of it.
void StepPlayer::CheckPrice() {
    // Takes the old sums out of the record, so no press is judged twice. Before the first press
    // there are none, and the loop does nothing.
    const QList<quint64> before = std::exchange(FBuying.Taken, {}), now = Taken();
    bool paid = false;
    for (qsizetype i = 0; i < before.size(); ++i) {
        if (now[i] <= before[i]) continue;
        paid = true;
        ++FBought;
        const quint64 price = now[i] - before[i];
        // A price is in order when it stood at the button, was agreed to in a question, or is no
        // higher than the largest "até" on the stage.
        if (price > FBuying.Most && !FBuying.Named.contains(price) && !FBuying.Agreed.contains(price))
            Fail(u"%1 takes %2 of %3, and doesn't say so"_s.arg(FPressedName).arg(price).arg(MONEY[i]));
    }
    ++FBuying.Unpaid;
    if (!paid) return;
    if (FBuying.Kept == KeptBesideMoney()) Fail(u"%1 takes money, and changes nothing"_s.arg(FPressedName));
    // Another button has taken money: a new series begins. If it wasn't there on arrival, the
    // press before it belongs to the series, since it is needed to get to it again.
    if (!FBuying.Paid.contains(FPressedName)) {
        FBuying.Paid = {FPressedName};
        if (!FBuying.First.contains(FPressedName)) FBuying.Paid += FBuying.Before; // asks, or opens the panel
        FBuying.Times = 0;
    }
    ++FBuying.Times;
    FBuying.Unpaid = 0;
}

// What can be read now, and couldn't before.
void StepPlayer::TellPressed() {
    QStringList read, fresh;
    EachPart(&FStage, {}, [&](DisplayNode& node, const QString& path) {
        const auto* field = dynamic_cast<TextField*>(&node);
        // Chat and frame rate change without any press and would pass for its effect.
        if (!field || field->Text().isEmpty() || path.contains(u"Chat"_s) || field->Text().contains(u"FPS"_s)) return;
        read += path.section(u'/', -2) + u": "_s + field->Text().simplified().left(90);
        if (!FRead.contains(read.last())) fresh += u"\n      "_s + read.last();
    });
    FRead = read;
    // On the first call nothing has been pressed: it only notes what could be read before.
    if (FPressedName.isEmpty()) return;
    const QString told = fresh.isEmpty() ? u"  NOTHING TO READ"_s : fresh.mid(0, 8).join(QString());
    printf("press %s%s\n", qUtf8Printable(std::exchange(FPressedName, {})), qUtf8Printable(told));
}

// One that was begun by a press: to its end, and away.
void StepPlayer::LeaveFight() {
    // Reached again in each turn until there is no fight, which is how the step ends well.
    if (!FLobby->OnQueryBattleActive()) return;
    DisplayNode* next = nullptr; // what ends it, then its result
    EachPart(&FStage, {}, [&](DisplayNode& node, const QString&) {
        static const QSet<QString> ends{u"BTN_Skip"_s, u"BTN_SkipCopy"_s, u"btn_get"_s, u"btn_ok"_s};
        if (!next && ends.contains(node.Name()) && Reached(FStage, node)) next = &node;
    });
    if (next) FStage.ClickAt(next->BoundsIn(&FStage).center());
    // One click a turn, first on what ends the fight and later on its result, for a minute at
    // most.
    if (!Later(TIME_Until)) throw Failure(u"The fight doesn't end"_s);
}

// The texts of what is open, and what can be pressed there. Clocks go on meanwhile.
QStringList StepPlayer::ReadOpen() const {
    // Leaves out "12:30" as well as "45 seg", which would differ at each reading.
    static const QRegularExpression clock(u"\\d+:\\d\\d|\\d+ ?(s|seg|min)\\b"_s);
    QStringList read;
    auto* open = FLobby->ActiveWindow() ? static_cast<DisplayNode*>(FLobby->ActiveWindow()) : FLobby->ActivePlate();
    EachPart(open, {}, [&](DisplayNode& node, const QString& path) {
        const auto* field = dynamic_cast<TextField*>(&node);
        if (field && !field->Text().isEmpty() && !field->Text().contains(clock))
            read += path + u": "_s + field->Text().simplified();
        if (node.ButtonMode() && !node.Name().isEmpty()) read += path + u" can be pressed"_s;
    });
    return read;
}

void StepPlayer::CompareWithRead(const QString& since) {
    QStringList anew = ReadOpen(), then = FReadThen;
    // Takes away one entry for each match, so numbers count: a text that stood there twice and now
    // once is told once as gone.
    for (const QString& each : FReadThen) anew.removeOne(each);
    for (const QString& each : ReadOpen()) then.removeOne(each);
    for (const QString& each : then) Fail(u"until %1: %2"_s.arg(since, each));
    for (const QString& each : anew) Fail(u"not before %1: %2"_s.arg(since, each));
}

// The servers can begin anew meanwhile, with what they have written down. The game stays until the connection has gone:
// its timers ask for the game's records.
void StepPlayer::LogInAnew(bool servers) {
    const Player* const player = Buyer();
    if (!player || Saves.isEmpty()) throw Failure(u"Only who plays in the local world can log in anew"_s);
    // Runs when the connection has gone, so it has to be set before Disconnect below. The folder
    // is copied into it, and a server that begins anew is ready before the game reloads and logs
    // in.
    player->Connection->WhenGone([servers, folder = Saves] {
        if (servers) {
            World::Here().Begin();
            World::Here().KeepIn(folder);
        }
        SExternalCore->ReloadGame();
    });
    SNetworkCore->Transceiver().Disconnect();
    // The lobby belongs to the game that is about to go. Without it, steps that need the lobby
    // wait for the new one.
    FLobby = nullptr;
    FWasConnected = false;
}

// What moves: one sheet of pictures, each some frames after the one before. The whole stage at half its size, or a part
// of it as it is.
void StepPlayer::Film(const QString& what) {
    constexpr int WIDTH_Sheet = 2500;
    // Written as file:pictures:frames:x,y,width,height, where the last part can be left out.
    const QStringList words = what.split(u':'), part = words.value(3).split(u',');
    const int pictures = words.value(1).toInt(), frames = std::max(1, words.value(2).toInt());
    const QRect whole(QPoint(), FStage.Snapshot().size());
    const QRect shown =
        part.size() == 4 ? QRect(part[0].toInt(), part[1].toInt(), part[2].toInt(), part[3].toInt()) : whole;
    const QSize size = part.size() == 4 ? shown.size() : shown.size() / 2;
    const int columns = std::max(1, WIDTH_Sheet / size.width());
    // Rows are rounded up. Pictures 600 wide stand four in a row, so ten of them need (10 + 4 - 1)
    // / 4 = 3 rows.
    QImage sheet(size.width() * columns, size.height() * ((pictures + columns - 1) / columns), QImage::Format_RGB32);
    sheet.fill(Qt::black);
    QPainter painter(&sheet);
    for (int i = 0; i < pictures; ++i) {
        for (int frame = 0; frame < frames; ++frame) {
            // The film runs its own frames within a single step, so it must also let events
            // through and move the clock. At 25 frames a second that is 40 ms each.
            QCoreApplication::processEvents();
            Clock::Advance(qRound64(1000 / FStage.FrameRate()));
            FStage.RunFrame();
        }
        const QPoint place(i % columns * size.width(), i / columns * size.height());
        painter.drawImage(QRect(place, size), FStage.Snapshot(), shown);
    }
    if (!sheet.save(words[0])) throw Failure(words[0] + u" can't be written"_s);
}

// Texts that don't fit their fields.
void StepPlayer::Cut() const {
    EachPart(&FStage, {}, [&](DisplayNode& node, const QString& path) {
        const auto* field = dynamic_cast<TextField*>(&node);
        // Only fields of a fixed size can cut their text. Those the player types in are left out.
        if (!field || field->Text().trimmed().isEmpty() || field->AutoSize() != TextField::Fixed || field->Editable())
            return;
        const double wide = field->TextWidth() + 2 * TextField::Gutter - field->Width();
        const double high = field->TextHeight() + 2 * TextField::Gutter - field->Height();
        // Leaves room for small differences in measuring: less than 1.5 too wide and less than 4
        // too high isn't told.
        if (wide < 1.5 && high < 4) return;
        printf("CUT %s by %.0f x %.0f: %s\n", qUtf8Printable(path), std::max(0.0, wide), std::max(0.0, high),
               qUtf8Printable(field->Text().simplified().left(80)));
    });
}

void StepPlayer::List(bool texts) const {
    EachPart(&FStage, {}, [&](DisplayNode& node, const QString& path) {
        const auto* field = dynamic_cast<TextField*>(&node);
        // For texts, fields that are empty are left out. For parts, whatever has no name.
        if (texts ? !field || field->Text().isEmpty() : node.Name().isEmpty()) return;
        const QRectF at = node.BoundsIn(&FStage);
        double alpha = 1; // with all that it lies in
        // Transparency multiplies on the way up: half of a half is listed as 25%.
        for (const DisplayNode* each = &node; each; each = each->Parent()) alpha *= each->Alpha();
        printf("%4.0f %4.0f %4.0f %4.0f  %s%s%s%s\n", at.x(), at.y(), at.width(), at.height(), qUtf8Printable(path),
               alpha < 1 ? qUtf8Printable(u" (%1%)"_s.arg(qRound(alpha * 100))) : "", field ? "  " : "",
               field ? qUtf8Printable(field->Text().simplified()) : "");
    });
}
