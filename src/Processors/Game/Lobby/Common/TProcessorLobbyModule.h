#pragma once

#include "Foundation/Common/THint.h"
#include "Platform/Fields.h"
#include "Processors/Game/Lobby/Common/TLobbyParameters.h"
#include "Processors/Game/Lobby/Common/TQuestions.h"
#include "Processors/Game/Windows/TUIAsk.h"
#include "Processors/Game/Windows/TUIPurchase.h"
#include "Processors/TProcessorGame.h"
#include "Rendering/Overlayers/TOverlayers.h"
#include "Resources/Constants/CONST_EFFECT.h"
#include "Utilities/Skin.h"

// What an opening hands over: `OpenWindow(name, MountArguments(mail->Identifier()))`
template <class... Fields> QByteArray MountArguments(const Fields&... fields) {
    ByteBuffer arguments;
    (Wire<Fields>::Write(arguments, fields), ...);
    return arguments.Bytes();
}

// The base of every plate and window of the lobby. It is made once, loads its interface when it is first opened, and is
// opened and closed from then on. What it needs of the lobby it asks of the base: a text to the player, a battle, a way
// to another feature. Without parameters, as in the story, all of that does nothing.
//
// Its packets come whether it is open or not, and from the start: a handler keeps what they say, and touches the parts
// only if IsResourcesLoadCompleted().
class TProcessorLobbyModule : public TProcessorGame {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    quint32 ModuleID() const { return FModuleID; }
    const TQuestions& Questions() const { return FQuestions; } // that it has put to the server

    // Opens it: at once, or as soon as its interface is there. Closing it before that calls the opening off.
    // It shows from then on until it is closed. The arguments only say where to start.
    virtual void Mount(const QByteArray& arguments = {});
    virtual void Unmount();
    // The server has let the player in. Afterwards it is opened, also if it was open already.
    void LetIn(ByteBuffer& reply) {
        Enter(reply);
        FIsInit = true;
    }
    bool IsInit() const { return FIsInit; }

    bool PlaysTransition = false; // fades in on each opening

    virtual void ShortcutPressed(quint32 /*position*/, quint32 /*type*/) {} // first, for one with several buttons
    // A button of the bars or a link leads here. False: it doesn't open now, since it asks the server first, say, or
    // has told the player why not. `context` is what the link is about.
    virtual bool ShortcutOpens(Object* /*context*/) { return true; }

    // A battle that it started is over: before it is opened again, and after.
    struct TBattleResult {
        bool Won = false;
        qint32 Identifier = 0; // what the battle was about
    };
    virtual void BattleBack(const TBattleResult& /*result*/) {}
    virtual void BattleEnd(const TBattleResult& /*result*/) {}

    // Tooltips, for what lies on it. An item's is the one that suits it; `mounted` shows beside it what the hero wears.
    TOverlayers& Overlayers();
    void ProcessorTipOnOver(const THint& hint) { Overlayers().ShowHint(hint); }
    void ProcessorTipOnOut() { Overlayers().HideHint(); }
    void UIHelpTipsHintOnOver(const THint& hint) { Overlayers().ShowHelp(hint); } // marked up
    void UIHelpTipsHintOnOut() { Overlayers().HideHint(); }
    void UIComponentsHintOnOver(TInventory& item) { Overlayers().ShowItem(item); }
    void UIComponentsHintOnOut() { Overlayers().HideItem(); }
    void ProcessorOnShowHtmlText(const QString& text); // "&zt;" is <, "&yt;" is >, "%n%" a line break
    void ProcessorOnHideHtmlText() { Overlayers().HideHint(); }

    void EffectGenerateTextByErrorCode(quint32 code); // tells the player, as the table of the server's errors says

    // Relays for windows of its own: `window->OnEffectText = Bind<&TProcessorMail::ProcessorsOnEffectText>(this);`
    void ProcessorsOnEffectText(Object* sender, const QString& text, const TEffectTextParameters* textParameters,
                                const TEffectCoordinateParameters* coordinateParameters);
    void ProcessorsOnDialogMsg(Object* /*sender*/, const QString& text) { DialogMsgGenerateText(text); }

protected:
    enum : quint32 {
        AFFAIRID_TimingWaitBattleActive = 256,
        AFFAIRID_TimingWaitBattleLoading = 257,
        AFFAIRID_TimingWaitResourcesLoading = 0xF0000001,
    };
    void AffairRegisterRoutines() override;

    // Each opening, with all parts in place. An override calls its base first, then reads what the caller wrote:
    //     if (arguments.BytesAvailable()) ShowTab(arguments.Read<quint32>());
    virtual void MountPerform(ByteBuffer& arguments);
    // Asks the server for what it shows, and does nothing else: after each opening, and while it is open on each new
    // day. In a battle that waits for the opening after it.
    virtual void AskServer() {}
    virtual bool AsksEachDay() const; // now that one begins
    // What he comes into, after the reply's result: keep it, and show it in MountPerform. One that asks to be let in
    // does so there as long as FIsInit is false.
    virtual void Enter(ByteBuffer& /*reply*/) {}
    bool FIsInit = false;       // until the next day
    bool EntersEachDay = false; // what he comes into counts by the day: on a new one he is let in anew

    void MountCancel();                                    // an opening that still waits
    bool MountWaits() const { return FMountsWaiting > 0; } // for it to be loaded
    // Loading begins: the place to load windows of its own.
    virtual void MountLoad() {}

    // What it looks like: a class of one of the lobby's modules. It is loaded and built before the first opening,
    // stands in the middle of the stage, and is handed over once so that the parts can be bound.
    void SetLooks(quint32 module, const QString& className);
    virtual void SkinDispatch(const Skin& /*skin*/) {}
    Ref<DisplayContainer> FClip;
    void ResourcesPerform_UIRequest() override;
    void ResourcesPerform_UIDispatch() override;

    void SetUIModuleID(quint32 id) { FModuleID = id; } // the textures that are loaded for it go when it is closed
    void ComponentBoundsCenter(DisplayNode* component, double width, double height) const; // on the stage

    // What the player is told.
    virtual void EffectGenerateText(const QString& text, const TEffectTextParameters* textParameters = nullptr,
                                    const TEffectCoordinateParameters* coordinateParameters = nullptr,
                                    quint32 rows = CONST_EFFECT::CAPACITY_ParallelOutputRows); // floating
    virtual void DialogMsgGenerateText(const QString& text);                                   // in a box
    void ChatSystemGenerateText(const QString& text);
    // Reads a reply's result: `if (!Succeeded(packet)) return;`. Any but 0 has been told to the player.
    template <class Result = quint32> bool Succeeded(TPacket& packet) {
        const auto result = quint32(packet.Read<Result>());
        if (result != 0) EffectGenerateTextByErrorCode(result);
        return result == 0;
    }

    // Asks the server: `FQuestions.Ask(MailDelete, mails, [=, this] { … });`. The player is told of a refusal.
    TQuestions FQuestions{FPacketRoutines};

    // Asks the player, and does what he agrees to. The question goes when this is closed.
    void Ask(const QString& question, std::function<void()> agreed, bool markedUp = false);
    // The same for what costs gold: until he wants no such questions any more, and with the way to the top-up when he
    // hasn't enough.
    void Pay(const TPurchase& purchase, std::function<void()> paid);
    void ShowRecharge() { Purchase().GotoRecharge()->SetVisible(true); }
    TUIPurchase& Purchase();

    // A neighbour by its class, if it is there, and opening it: `Open<TProcessorGlobalBoss>(chapter, level);`
    template <class T> Ptr<T> Feature() const {
        return FParameters && FParameters->OnFeature ? dynamic_cast<T*>(FParameters->OnFeature(ClassName<T>()))
                                                     : nullptr;
    }
    template <class T, class... Fields> void Open(const Fields&... arguments) {
        if (FParameters && FParameters->OnOpen) FParameters->OnOpen(ClassName<T>(), MountArguments(arguments...));
    }

    void BarrierActuate(const Object* owner);
    void BarrierDeactuate(const Object* owner);
    bool BattleQueryActive() const;
    bool BattleQueryLoading() const;
    void BattleStart(const TLobbyParameters::TBattleStatus& status, TPacket* report = nullptr);
    void GotoShortcut(quint32 position, quint32 type, qint32 subValue = 0, Object* context = nullptr);
    void GotoPanel(quint32 panel);                                            // CONST_POPTIPS
    void RequestShowHero(quint32 identifier0, quint32 identifier1);           // a player's heroes, by his number
    void ProcessorOnCheckIconStatus(quint32 position, quint32 type, bool on); // the glow of a button of the bars
    void PopTipsNotifyUpdate();                                               // the tips close
    void PopTipsNotifyCheck(qint32 panel);                                    // those that lead here are seen to

    void TutorialNextStep(quint32 step);
    void MusicPlayNext(quint32 destination, quint32 identifier, quint32 value, bool battle = false);

    // Calls a service of the lobby, if it is there: `Call(&TLobbyParameters::OnReturnMainScene);`
    template <class... Taken, class... Given>
    void Call(std::function<void(TProcessorLobbyModule*, Taken...)> TLobbyParameters::*service, Given&&... given) {
        if (FParameters && FParameters->*service) (FParameters->*service)(this, std::forward<Given>(given)...);
    }

    TLobbyParameters* FParameters = nullptr;

private:
    void AffairPerform_TimingWaitBattleActive(TAffair& affair);
    void AffairPerform_TimingWaitBattleLoading(TAffair& affair);
    void AffairPerform_TimingWaitResourcesLoading(TAffair& affair);
    void OpenNow();
    void DayBegins();

    Ref<TOverlayers> FOverlayers;
    Ref<TUIPurchase> FPurchase;
    TUIAsk FAsk;
    quint32 FModuleID = 0, FLooksModule = 0;
    QString FLooks;
    qint32 FMountsWaiting = 0; // openings that wait until it has loaded
    QByteArray FMountArguments;
};
