/*
 * Runs the window in which the player trains seven stars, once or fifty times at a go, free or for
 * gold. The state comes with StarsCame, whether asked for or not, and is kept even while there is
 * no window; UpdateUI draws it. Upgrade checks the limits, lets the player pay if need be and
 * sends the request, whose answer goes to Upgraded. That one takes over the grown stars and asks
 * for the full state again.
 */
#include "Processors/Game/Lobby/Growth/BigDipper/TProcessorBigDipper.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/StarRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Heroes/Heros/TProcessorHeros.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_BIGDIPPER.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_SYSTEMLANGUAGE;
using namespace STRING_BIGDIPPER;

namespace {
constexpr quint32 RESOURCESID_Swf_BIGDIPPER = 0x070000A9;
// The name of an attribute is the text row at this number plus its type: type 3 is row 17500003.
constexpr quint32 ATTRIBUTES_Names = 17500000;
constexpr quint32 STEP_Shown = 1701, STEP_Left = 1702; // of the guide

} // namespace

void TProcessorBigDipper::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetLooks(RESOURCESID_Swf_BIGDIPPER, u"MC_BigDipper"_s);
    // Catches the state when it comes without a question from here; the answer to Ask takes the
    // same way.
    FQuestions.Hear(BigDipperStars, [this](const TStarsInfor& infor) { StarsCame(infor); });
}

void TProcessorBigDipper::SkinDispatch(const Skin& skin) {
    using T = TProcessorBigDipper;
    const auto rows = AllRows<TServenStar>();
    for (int i = 0; i < STAR_NUM; ++i) {
        TStar& star = FStars[i];
        const Skin part = skin.In(u"MC_Star"_s, i);
        part.Text(u"TF_Name"_s, star.Name);
        part.Text(u"TF_Level"_s, star.Level);
        part.Text(u"TF_Exp"_s, star.Exp);
        part.Text(u"TF_Value"_s, star.Value);
        part.Clip(u"MC_Gain"_s, star.Effect);
        part.Text(u"MC_Gain/TF_Gain"_s, star.Gain);
        star.Effect->GoToAndStop(1);
        // Fills the list up to seven with stars of level 0, so that there is something to draw
        // before the first answer. Stars already received stay as they are.
        if (FStarsInfor.Stars.size() <= i)
            FStarsInfor.Stars += TStarEntry{i < rows.size() ? quint32(rows[i]->Identifier()) : 0u, 0, 0};
    }
    skin.Text(u"TF_Free"_s, FFree);
    skin.Text(u"TF_Price"_s, FPrice);
    skin.Text(u"TF_BatchPrice"_s, FBatchPrice);
    skin.Button<&T::ButtonOnOneTime>(u"Btn_OneTime"_s);
    skin.Button<&T::ButtonOnAnyTime>(u"Btn_AnyTime"_s);
    skin.Button<&T::ProcessorClose>(u"Btn_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"Btn_Help"_s).Get(), HELPTIPS_BigDipper);
}

void TProcessorBigDipper::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    UpdateUI();
    TutorialNextStep(STEP_Shown);
}

void TProcessorBigDipper::AskServer() { PerformPacket_CS_BigDipperStartsInfoReq(); }

void TProcessorBigDipper::Unmount() {
    TProcessorLobbyWindows::Unmount();
    TutorialNextStep(STEP_Left);
}

void TProcessorBigDipper::PerformPacket_CS_BigDipperStartsInfoReq() {
    FQuestions.Ask(BigDipperStars, {}, [this](const TStarsInfor& infor) { StarsCame(infor); });
}

qint32 TProcessorBigDipper::LevelCeiling() {
    const auto point = FindRow<TStarPoint>(SLogicsCore->Character()->StarMapIndex);
    // The number of rows serves as the highest level, which needs the levels to run from 1 without
    // gaps.
    const auto highest = qint32(AllRows<TServenStarExp>().size());
    // A limit of 12 with 10 rows gives 10; a limit of 0, or no row for the star map, gives 1.
    return point ? std::max(1, std::min(qint32(point->ServenStarLevelLimit), highest)) : 1;
}

bool TProcessorBigDipper::IsFull() const {
    const auto highest = AllRows<TServenStarExp>().size();
    // For an empty list this is true as well.
    return std::ranges::all_of(FStarsInfor.Stars, [&](const auto& star) { return star.StarLevel >= highest; });
}

bool TProcessorBigDipper::CanGrow() const {
    return std::ranges::any_of(FStarsInfor.Stars, [ceiling = LevelCeiling()](const TStarEntry& star) {
        const auto next = FindRow<TServenStarExp>(quint32(star.StarLevel) + 1);
        // A star at the ceiling can still gather experience up to the next level. With ceiling 5
        // and NeedExp 100, a star of level 5 can grow at 99 but not at 100.
        return next && (star.StarLevel < ceiling || star.CurrentExp < next->NeedExp);
    });
}

void TProcessorBigDipper::UpdateUI() {
    // The list comes from the server and may be shorter or longer than the seven places of the
    // window.
    for (qsizetype i = 0; i < STAR_NUM && i < FStarsInfor.Stars.size(); ++i) {
        const TStarEntry& entry = FStarsInfor.Stars[i];
        const TStar& star = FStars[i];
        const auto row = FindRow<TServenStar>(entry.StarNameID);
        const auto now = FindRow<TServenStarExp>(quint32(entry.StarLevel));
        const auto next = FindRow<TServenStarExp>(quint32(entry.StarLevel) + 1);
        // Without a row for the present level there is no attribute either, and the value stays
        // blank.
        const auto attribute = now ? FindRow<TStarPointDesc>(ATTRIBUTES_Names + quint32(now->Type)) : nullptr;
        star.Name->SetText(row ? row->Name : QString());
        star.Level->SetText(FORMAT_Level.Arg(entry.StarLevel, LevelCeiling()));
        star.Exp->SetText(next ? FORMAT_Exp.Arg(entry.CurrentExp, next->NeedExp) : QString(STRING_Highest));
        star.Value->SetText(attribute ? FORMAT_Value.Arg(attribute->Desc, now->Value) : QString());
    }
    FFree->SetText(QString::number(FFreeTime));
    // The price depends on how many upgrades were paid for already. While free ones are left the
    // label holds a word and no number, which matters to Upgrade.
    FPrice->SetText(FFreeTime > 0 ? QString(STRING_Free)
                                  : QString::number(Configured(SERVENSTAR_Prices, FStarsInfor.FplayTimes)));
    FBatchPrice->SetText(QString::number(Configured(SERVENSTAR_BATCH_COST)));
}

void TProcessorBigDipper::Upgrade(quint8 count) {
    // This has to come before CanGrow, which also fails when every star is at the top and would
    // then send the player to the star map.
    if (IsFull()) return EffectGenerateText(STRING_ArrivalMaxLevel);
    if (!CanGrow()) return EffectGenerateText(STRING_StarMapFirst);
    const bool one = count == UPGRADE_REQ_ONE_TIME;
    const quint32 vip = Configured(SERVENSTAR_50TIMES_VIP);
    if (!one && SLogicsCore->Character()->VipData.VipLevel < vip) return EffectGenerateText(FORMAT_NeedsVip.Arg(vip));
    // One upgrade at a time: the next price and the free count are known only after the answer.
    if (FQuestions.Waits(BigDipperUpgrade)) return;
    const auto upgrade = [this, count] {
        FQuestions.Once(BigDipperUpgrade, count, [this](const TStarUpgradeInfor& infor) { Upgraded(infor); });
    };
    // Free upgrades have to leave here, because the label read below holds a number only when
    // nothing is free.
    if (one && FFreeTime > 0) return upgrade();
    // The cost is read from the label, so the player pays what the window shows.
    TPurchase purchase{.Cost = (one ? FPrice : FBatchPrice)->Text().toInt()};
    purchase.Text = TUtilityString::Format(
        one ? ConsumerConfirm_SevenStar_Practice : ConsumerConfirm_SevenStar_Practice_All, purchase.Cost);
    if (!one) { // as many as there is gold for, but once at least
        const qint64 gold = SLogicsCore->Character()->CreditGold();
        // If 50 times cost 500, gold of 120 makes the cost 120, gold of 4 makes it 10, the price
        // of one time, and gold of 9000 leaves 500. The text above was made before and names the
        // full price.
        purchase.Cost = qint32(std::clamp<qint64>(gold, purchase.Cost / count, purchase.Cost));
    }
    Pay(purchase, upgrade);
}

// The first answer comes at the start, for the button of the bars.
void TProcessorBigDipper::StarsCame(const TStarsInfor& infor) {
    // More used than allowed counts as none left: 3 free and 5 used give 0, not -2.
    FFreeTime = std::max(0, qint32(Configured(SERVENSTAR_FREE_COUNT)) - infor.UsedTimes);
    SLogicsCore->SetBigDipperFreeTime(FFreeTime);
    FStarsInfor = infor;
    // The answer may come before there is a clip; the numbers are then kept for a later drawing.
    if (FClip) UpdateUI();
}

void TProcessorBigDipper::Upgraded(const TStarUpgradeInfor& infor) {
    // The answer names only the stars that grew and not the number of paid upgrades, so the whole
    // state is fetched for the next price.
    PerformPacket_CS_BigDipperStartsInfoReq();
    if (infor.Stars.size() > STAR_NUM) return;
    FFreeTime -= infor.CostFreeTime;
    for (const auto& grown : infor.Stars) {
        const auto star = std::ranges::find(FStarsInfor.Stars, grown.StarNameID, &TStarEntry::StarNameID);
        // Stars that are unknown or got no experience keep their entry and play no effect.
        if (star == FStarsInfor.Stars.end() || grown.ReceiveExperience == 0) continue;
        *star = grown;
        const qsizetype index = star - FStarsInfor.Stars.begin();
        // The entry is already taken over by now; only the text and the effect need a window and a
        // place in it.
        if (!FClip || index >= STAR_NUM) continue;
        FStars[index].Gain->SetText(FORMAT_Gain.Arg(grown.ReceiveExperience));
        // Frame 1 is the resting one, where SkinDispatch stopped the clip, so the effect starts at
        // 2.
        FStars[index].Effect->GoToAndPlay(2);
    }
    if (FClip) UpdateUI();
    SLogicsCore->SetBigDipperFreeTime(FFreeTime);
    if (const auto heros = Feature<TProcessorHeros>()) heros->UpdateHerosBaseAttributeReq(); // it helps them all
}
