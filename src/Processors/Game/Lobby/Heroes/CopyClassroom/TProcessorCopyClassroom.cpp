/*
 * Lets the player take on the look of a recruited hero for a while. AskServer fetches the heroes
 * and, until they have come once, also the counters, which TakeCounters collects in LogicsPerform.
 * A click on a card leads through the checks in CopyingHeroOnClick and a question to the server,
 * and its answer through Copied to ShowShape, which tells the city. Free and paid copies are then
 * counted here, and Update redraws cards and texts from these fields.
 */
#include "Processors/Game/Lobby/Heroes/CopyClassroom/TProcessorCopyClassroom.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/Signals/TSignal.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_COUNTER.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SIGNAL.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_COPYCLASSROOM.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_COUNTER;
using namespace CONST_SIGNAL;
using namespace STRING_COPYCLASSROOM;

namespace {
constexpr quint32 RESOURCESID_Swf_COPYCLASSROOM = 0x07000000 + CONST_MODULES::MODULE_CopyClassroom;
constexpr quint32 STEP_Shown = 2200, STEP_Left = 2202; // of the guide
} // namespace

void TProcessorCopyClassroom::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_CopyClassroom);
    SetLooks(RESOURCESID_Swf_COPYCLASSROOM, u"MC_CopyClassroom"_s);
    FQuestions.Hear(CopyHero, [this](const TCopyHeroRet& copied) { Copied(copied); }); // also when its time is over
}

void TProcessorCopyClassroom::SkinDispatch(const Skin& skin) {
    using T = TProcessorCopyClassroom;
    FCards = Create<THeroCards>(this, skin.Clip(u"MC_Cards"_s), ModuleID());
    FCards->OnChoose = Bind<&T::CopyingHeroOnClick>(this);
    skin.Text(u"TF_Free"_s, FFreeText);
    Overlayers().HintOn(FFreeText, FORMAT_FreeTip.Arg(ConfigValueOrNone(CopyHero_ChangeHero_FreeCount).ToInt()));
    Overlayers().Tools_Help(skin.Button(u"Btn_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_COPYNINJIA);
    skin.Text(u"TF_Paid"_s, FPaidText);
    skin.Text(u"TF_TimeLeft"_s, FTimeLeft);
    skin.Button<&T::CopyingBuyOnClick>(u"Btn_Buy"_s);
    skin.Button<&T::ProcessorClose>(u"Btn_Close"_s);
}

void TProcessorCopyClassroom::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    FShownCard = arguments.BytesAvailable() ? arguments.Read<quint32>() : 0;
    TutorialNextStep(STEP_Shown);
    Update();
}

void TProcessorCopyClassroom::AskServer() {
    FQuestions.Ask(CopyHeros, {}, [this](const QList<TCopyHero>& heros) {
        FCopyHeros = heros;
        FBInit = true;
        Update();
        // After Update, which puts the cards in. The exchange clears the wish, so a later list
        // doesn't turn to the card again.
        if (const quint32 card = std::exchange(FShownCard, 0)) FCards->ShowCard(card);
    });
    // Later openings keep the counts they have: Copied and CopyingBuyOnClick carry them on.
    if (!FBInit)
        SLogicsCore->SignalPost(
            SIGNALDESTINATION_COUNTER_CopyClassRoom_Req, 0, 0,
            QList<quint32>(KEYS_COUNTER_PRIORITY_COPYCLASSROOM.begin(), KEYS_COUNTER_PRIORITY_COPYCLASSROOM.end()));
}

void TProcessorCopyClassroom::Unmount() {
    TProcessorLobbyWindows::Unmount();
    TutorialNextStep(STEP_Left);
}

void TProcessorCopyClassroom::LogicsPerform() {
    TProcessorLobbyWindows::LogicsPerform();
    TakeCounters();
    // ShowShape(0) clears FCopyedCardID, so this happens once for each copy. An end time of 0
    // means that none is known.
    if (FCopyedCardID && FEndTime && FEndTime <= STimingCore->GetServerTick()) {
        ShowShape(0);
        Update();
    }
    if (FClip && Visible()) UpdateTimeLeft();
}

void TProcessorCopyClassroom::TakeCounters() {
    while (const auto counter = SLogicsCore->SignalRetrieve(SIGNALDESTINATION_COUNTER_CopyClassRoom_Ret)) {
        const qint32 value = counter->Value();
        switch (counter->Identifier()) {
        case KEY_CopyNum:
            // The counter holds the copies used: with 3 free and 1 used 2 are left, and with 5
            // used 0.
            FFree = std::max(0, ConfigValueOrNone(CopyHero_ChangeHero_FreeCount).ToInt() - value);
            break;
        case KEY_CanCopyCount:
            FPaid = value;
            break;
        case KEY_CopyEndTime:
            FEndTime = quint32(value);
            break;
        case KEY_CopyHeroCardID:
            // FEndTime has to be known already, so the end time must come before this key; while
            // it is still 0 or past, the look isn't shown.
            if (FEndTime > STimingCore->GetServerTick()) ShowShape(quint32(value)); // from the last time
            break;
        }
        Update();
    }
}

void TProcessorCopyClassroom::Update() {
    // Counters are taken even while there are no looks to draw on; the fields keep them until
    // then.
    if (!FClip) return;
    QList<THeroCard> cards;
    for (const TCopyHero& hero : FCopyHeros) {
        const auto row = FindRow<TBaseCopyHero>(hero.Card);
        // A card without a row has no name or time to show, so it is left out.
        if (!row) continue;
        THeroCard card;
        card.Identifier = hero.Card;
        card.Hero = quint32(row->HeroID);
        card.Name = row->Name;
        card.Note = hero.BRecruit == 1 ? FORMAT_Lasts.Arg(TGameUtil::fomatTime(double(row->TimeLimit)))
                                       : QString(STRING_NotRecruited);
        card.Words = row->Desc;
        card.Button = hero.State == 1 ? STRING_Copying : STRING_Copy;
        cards += card;
    }
    FCards->SetCards(cards);
    FFreeText->SetText(FORMAT_Free.Arg(FFree));
    FPaidText->SetText(FORMAT_Paid.Arg(FPaid));
    UpdateTimeLeft();
}

void TProcessorCopyClassroom::UpdateTimeLeft() {
    // 64 bits with a sign: an end at 100 and a time of 160 give -60 and an empty text, where
    // quint32 would wrap to a huge number.
    const qint64 left = qint64(FEndTime) - STimingCore->GetServerTick();
    FTimeLeft->SetText(left > 0 ? FORMAT_TimeLeft.Arg(TGameUtil::fomatTime(double(left))) : QString());
}

void TProcessorCopyClassroom::CopyingHeroOnClick(quint32 card) {
    const auto hero = std::ranges::find(FCopyHeros, card, &TCopyHero::Card);
    const auto row = FindRow<TBaseCopyHero>(card);
    if (hero == FCopyHeros.end() || !row) return;
    if (hero->BRecruit != 1) return EffectGenerateText(FORMAT_NoRecruit);
    if (hero->State == 1) return EffectGenerateText(FORMAT_AlreadyCopyingHero);
    if (FPaid <= 0 && FFree <= 0) return EffectGenerateText(FORMAT_NoCopyHeroCount);
    Ask(FORMAT_SureCopy.Arg(row->Name),
        [this, card] { FQuestions.Once(CopyHero, card, [this](const TCopyHeroRet& copied) { Copied(copied); }); });
}

void TProcessorCopyClassroom::CopyingBuyOnClick() {
    TPurchase purchase;
    purchase.Cost = ConfigValueOrNone(CopyHero_ChangeHeroBuyGold).ToInt();
    purchase.Text = FORMAT_SureBuy.Arg(purchase.Cost);
    Pay(purchase, [this] {
        FQuestions.Once(CopyBuy, {}, [this] {
            ++FPaid;
            Update();
        });
    });
}

// Marks the card as the one being copied, takes the mark from the others, and tells the city the
// hero's id, or 0 when the card has no row.
void TProcessorCopyClassroom::ShowShape(quint32 card) {
    FCopyedCardID = card;
    for (TCopyHero& hero : FCopyHeros) hero.State = hero.Card == card;
    const auto row = FindRow<TBaseCopyHero>(card);
    SLobbyNews->HeroShape.Tell(row ? quint32(row->HeroID) : 0);
}

void TProcessorCopyClassroom::Copied(const TCopyHeroRet& copied) {
    FEndTime = copied.EndTime;
    ShowShape(copied.Card);
    // The end of a look comes here too, as card 0, and costs no copy.
    if (copied.Card != 0) {
        // Free copies go first: 1 free and 2 paid become 0 and 2, and after the next copy 0 and 1.
        // The kind is noted before the count changes, so that the text fits it.
        const bool free = FFree > 0;
        --(free ? FFree : FPaid);
        EffectGenerateText(free ? FORMAT_CopyingHeroOKWithFree : FORMAT_CopyingHeroOK);
    }
    Update();
}
