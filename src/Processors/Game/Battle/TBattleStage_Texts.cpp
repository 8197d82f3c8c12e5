/*
 * Shows what surrounds the fighters on the battle stage: words that rise from them, tips under the
 * pointer, the drawing order and effects over the whole screen. Fighters and effects send their
 * words to SetEffectText, which takes a pooled TGoneWord for each and starts the motion that its
 * type asks for. CheckMouseIn runs with each frame of a single battle and picks the foremost
 * fighter under the pointer by the same ZBuffer order that ZBufferSort uses for drawing. IsStop,
 * set while the pointer is on a buff, holds the fighter's tip back. Backgrounds and the tips of
 * mounts are passed on to the owner's callbacks.
 */
#include "Foundation/UI/TUICore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/PetRows.h"
#include "Logics/DatebaseVO/VO/SkillRows.h"
#include "Logics/DatebaseVO/VO/TalentRows.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Clock.h"
#include "Platform/Device.h"
#include "Platform/Display/Module.h"
#include "Platform/Display/Stage.h"
#include "Platform/Display/TextField.h"
#include "Platform/Numbers.h"
#include "Platform/Random.h"
#include "Platform/Tween.h"
#include "Processors/Game/Battle/Character/TRole.h"
#include "Processors/Game/Battle/Effect/TEffectControl.h"
#include "Processors/Game/Battle/Effect/TGoneWord.h"
#include "Processors/Game/Battle/Effect/TPoolBitmap.h"
#include "Processors/Game/Battle/TBattleStage.h"
#include "Processors/TGameSpeed.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_KEYCODE.h"
#include "Resources/Strings/STRING_BATTLE.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Utilities/TGameUtil.h"

#include <numbers>

using namespace CONST_BATTLE;
using namespace CONST_COMMON;
using Battle::TEffectText;
using Battle::TRole;
using STRING_BATTLE::TEXT_FIGHT_STATUS;

namespace {
// Font sizes of the words. SIZE_Status also serves to centre a status word on the number before
// it.
constexpr qint32 SIZE_Big = 60, SIZE_Number = 32, SIZE_Status = 26, SIZE_Plate = 32, SIZE_Up = 24;
constexpr double SPEED_Float = 20, FLOAT_Down = 30;
// Colours with the opacity in the highest byte. COLOR_Opaque is plain black, and also the mask
// that makes a colour without opacity fully visible.
constexpr quint32 COLOR_Penetration = 0xFFFF6633, COLOR_Opaque = 0xFF000000;
constexpr double WAIT_White = 70, ALPHA_Wash = 0.5;
constexpr qint32 TIP_Distance = 5;

// To the side and up, at a slant of its own.
QPointF FloatSpeed(qint32 direction) {
    constexpr double pi = std::numbers::pi;
    // The angle is measured from the vertical and lies between 30 and 60 degrees. At 30 with
    // direction 1 the speed is (10, -17.3), at 60 it is (17.3, -10); a negative y leads upward,
    // and direction -1 mirrors x.
    const double angle = pi / 6 + Random::Next() * pi / 3;
    return {SPEED_Float * std::sin(angle) * direction, -SPEED_Float * std::cos(angle)};
}

void SetText(TimelineClip* tip, QStringView part, const QString& text) {
    // A tip that lacks the named part is simply left without it.
    if (const auto field = tip->PartAs<TextField>(part)) field->SetText(text);
}
void SetBar(TimelineClip* tip, QStringView part, double now, double all) {
    if (const auto bar = tip->Part(part)) bar->SetScaleX(Numbers::Share(now, all));
}
Ref<TimelineClip> MakeTip(const QString& name) {
    const Ref<TimelineClip> tip = dynamic_cast<TimelineClip*>(SModules->Make(name).Get());
    // Make may give something other than a TimelineClip, or nothing; both end here rather than as
    // a null pointer in the callers.
    if (!tip) throw Failure(u"No "_s + name);
    // The tip appears next to the pointer; if it took the pointer, it would draw the roll-over
    // away from what it describes.
    tip->SetTakesPointer(false);
    tip->SetChildrenTakePointer(false);
    return tip;
}
// Beside the pointer, and all of it on the stage.
void ShowTip(TimelineClip* tip, QPointF mouse) {
    // Only the right and the lower edge need a limit, as the tip lies to the right of the pointer
    // and below it. A tip 200 wide starts at STAGE_Width - 200 at most.
    tip->Move(std::min(mouse.x() + TIP_Distance, STAGE_Width - tip->Width()),
              std::min(mouse.y(), STAGE_Height - tip->Height()));
    tip->SetVisible(true);
}
} // namespace

// Words.

TGoneWord* TBattleStage::AddWord() {
    // The word comes out of the pool blank for our purposes: the caller still has to set its text
    // and start its motion.
    TGoneWord* word = SPoolEffectGoneWord->GetGoneWord();
    FEffectSprite->AddChild(word);
    return word;
}

Ptr<TGoneWord> TBattleStage::SetEffectText(const TEffectText& text) {
    // A skill show has no words at all, so callers must be ready for a null result.
    if (SLogicsCore->Character()->IsSkillShowTime) return nullptr;
    switch (text.Type) {
    case TYPETEXT_Float:
        SetFloatText(text);
        return nullptr;
    case TYPETEXT_FloatCopy: {
        // A status text without a number, in the colours of index 0. It begins 30 - 26 / 2 = 17
        // below the given y, the same height that SetFloatText gives a status standing alone.
        const QPointF speed = FloatSpeed(text.Direction);
        TGoneWord* word = AddWord();
        word->SetGoneWord(text.X, text.Y + FLOAT_Down - SIZE_Status / 2, text.Text, speed.x(), speed.y(), SIZE_Status,
                          quint32(GetColorIndex(0)), quint32(GetFilterColorIndex(0)));
        word->StartFloat();
        return nullptr;
    }
    case TYPETEXT_Up:
    case TYPETEXT_Down:
    case TYPETEXT_Stand:
    case TYPETEXT_Hold:
        return SetPlateText(text);
    case TYPETEXT_UpNumber: {
        if (text.Text.isEmpty()) return nullptr;
        TGoneWord* word = AddWord();
        // The colours may come without opacity: 0x0000FF00 becomes 0xFF00FF00.
        word->SetGoneWord(text.X, text.Y, text.Text, 0, 0, SIZE_Up, text.Color | COLOR_Opaque,
                          text.FilterColor | COLOR_Opaque);
        word->StartUp();
        // The word is handed back so that the caller can go on working with it while it rises.
        return word;
    }
    default:
        return nullptr;
    }
}

// A number, with a word behind it that says what happened. To the left they end where they would begin.
void TBattleStage::SetFloatText(const TEffectText& text) {
    // One speed for both words, drawn once; with two separate slants the number and its status
    // would drift apart.
    const QPointF speed = FloatSpeed(text.Direction);
    const double y = text.Y + FLOAT_Down;
    // Both stay 0 if there is no number, and the status word then begins at text.X itself.
    double width = 0, height = 0;
    QList<TGoneWord*> words;
    // Text that does not begin with a whole number, or begins with 0, shows no number; a miss, for
    // instance, is left with its status word alone.
    if (Numbers::ToInt(Numbers::LeadingWhole(text.Text)) != 0) {
        TGoneWord* word = words.emplaceBack(AddWord());
        const auto plain = [&](qint32 size, quint32 color, quint32 filter) {
            word->SetGoneWord(text.X, y, text.Text, speed.x(), speed.y(), size, color, filter);
        };
        // The order decides: a plus sign marks a gain and wins over all else, then a big hit gets
        // its own background, then comes penetration, and the rest are ordinary losses.
        if (text.Text.contains(u'+')) plain(text.Big ? SIZE_Big : SIZE_Number, TEXT_Add_Color, TEXT_Add_FilterColor);
        else if (text.Big) word->SetGoneWordWithBg(text.X, y, text.Text, speed.x(), speed.y());
        else if (text.Penetration) plain(SIZE_Number, COLOR_Penetration, COLOR_Opaque);
        else plain(SIZE_Number, TEXT_Dec_Color, TEXT_Dec_FilterColor);
        const bool own = text.Direction == -1 && !text.Text.contains(u'+');
        if (own) word->ShowPlate(); // red behind what the own side loses
        // Measured after the text and the plate are set, because the status word is placed by this
        // width and height.
        width = word->EffectWidth();
        height = word->EffectHeight();
    }
    // Status 0 means that there is nothing to say, and a number beyond the table is passed over.
    if (text.Status > 0 && text.Status < TEXT_FIGHT_STATUS.Count()) {
        TGoneWord* word = words.emplaceBack(AddWord());
        // Centred on the number: one 40 high puts the status (40 - 26) / 2 = 7 below its top.
        word->SetGoneWord(text.X + width, y + (height - SIZE_Status) / 2, TEXT_FIGHT_STATUS[text.Status], speed.x(),
                          speed.y(), SIZE_Status, quint32(GetColorIndex(quint32(text.Status))),
                          quint32(GetFilterColorIndex(quint32(text.Status))));
        // From here on width is that of the whole row, which the shift to the left needs.
        width += word->EffectWidth();
    }
    for (TGoneWord* word : words) {
        // With a number 60 wide and a status of 50 the row moves left by 110: the number goes from
        // X to X - 110, the status from X + 60 to X - 50, and the row ends at X.
        if (text.Direction == -1) word->SetX(word->X() - width);
        // Started only after the shift, so that the motion begins from the final place.
        word->StartFloat();
    }
}

Ptr<TGoneWord> TBattleStage::SetPlateText(const TEffectText& text) {
    // Unlike in SetFloatText, status 0 is allowed here, as the word is all there is to show.
    if (text.Status < 0 || text.Status >= TEXT_FIGHT_STATUS.Count()) return nullptr;
    const QString status = TEXT_FIGHT_STATUS[text.Status];
    TGoneWord* word = AddWord();
    if (text.Type == TYPETEXT_Up || text.Type == TYPETEXT_Down) word->SetGoneWordWithBg(text.X, text.Y, status);
    else word->SetGoneWordWithBg(text.X, text.Y, status, 0, 0, SIZE_Plate);
    switch (text.Type) {
    case TYPETEXT_Up:
        word->StartUp();
        return nullptr;
    case TYPETEXT_Down:
        word->StartDown();
        return nullptr;
    case TYPETEXT_Stand:
        word->StartStand();
        return nullptr;
    default:
        // TYPETEXT_Hold starts no motion of its own; the word is returned, and the caller decides
        // how long it stays. The other three types run by themselves and return null.
        return word;
    }
}

// Tips.

void TBattleStage::CheckMouseIn() {
    // The pointer is on a buff, whose own tip is showing; two tips would cover each other.
    if (IsStop) return HideTips();
    TRole* front = nullptr;
    Battle::TRoles behind;
    for (TRole* role : FPlayerRoleMgr) {
        // After the swap, front is the new foremost fighter and other the one it replaces, or null
        // for the first hit. Without a swap, other is the fighter itself. So each fighter but the
        // final front lands in behind exactly once.
        TRole* other = role;
        if (role->CheckMouseInColor() && (!front || ZBuffer(front, role) < 0)) std::swap(front, other);
        if (other) behind += other;
    }
    // The lights go out before the one in front is lit, so never more than one fighter is lit at
    // the end.
    for (TRole* role : behind) role->SetShowHighLight(false);
    if (!front) return HideTips();
    front->SetShowHighLight(true);
    ShowTips(front);
}

void TBattleStage::ShowTips(TRole* role) {
    // Made at the first need and kept from then on; HideTips only makes it invisible.
    if (!FTipsScene) {
        FTipsScene = MakeTip(RESOURCE_ClassName_BattleTip);
        AddChild(FTipsScene);
    }
    const auto describe = [&](const QString& name, qint32 level, qint32 profession, qint32 talent) {
        // A talent without a row is shown as none; the same goes for the skill below.
        const auto row = FindRow<THeroTalent>(quint32(talent));
        SetText(FTipsScene, u"tf_name", name);
        SetText(FTipsScene, u"tf_level", THero::GetLevelStrByLevel(quint32(level)));
        SetText(FTipsScene, u"tf_type", STRING_COMMON::TYPE_PROFESSIONS[profession]);
        SetText(FTipsScene, u"tf_talent", row ? row->TalentName : QString(STRING_COMMON::COMMON_NONE));
    };
    if (const auto hero = role->HeroData())
        describe(role->CharacterName(), role->Level(), hero->Profession, hero->Talent);
    else if (const auto enemy = role->EnemyData()) // the same one may wait at many levels
        describe(enemy->Name, role->Level() ? role->Level() : enemy->Level, enemy->Profession, enemy->TalentId);

    const qint32 id = qint32(role->Id());
    const auto skill = FindRow<TSkillConfig>(
        quint32(role->Camp() == 0 ? FBattleInfo->GetRole1SkillById(id) : FBattleInfo->GetRole2SkillById(id)));
    SetText(FTipsScene, u"tf_skill", skill ? skill->Name : QString(STRING_COMMON::COMMON_NONE));
    // Gives text such as 350/1000.
    const auto share = [](double now, double all) { return Numbers::ToText(now) + u'/' + Numbers::ToText(all); };
    SetText(FTipsScene, u"tf_hp", share(role->CurHealth(), role->TotleHealth()));
    SetBar(FTipsScene, u"mc_hp", role->CurHealth(), role->TotleHealth());
    SetText(FTipsScene, u"tf_sp", share(role->CurAnger(), role->TotleAnger()));
    SetBar(FTipsScene, u"mc_sp", role->CurAnger(), role->TotleAnger());
    // Placed last, when the texts are set, and anew with each frame, so that the tip follows the
    // pointer.
    ShowTip(FTipsScene, PointerPosition());
}

void TBattleStage::HideTips() {
    if (FTipsScene) FTipsScene->SetVisible(false);
}

void TBattleStage::OnBuffMouseMove(TRole*, const QString& name, const QString& turns, const QString& description) {
    // Makes CheckMouseIn hide the fighter's tip from the next frame on; OnBuffMouseRollOut must
    // clear it again, or fighters would no longer show theirs.
    IsStop = true;
    if (!FBuffTips) {
        FBuffTips = MakeTip(RESOURCE_ClassName_BuffTip);
        // Lies in the effect layer, above the battlefield.
        FEffectSprite->AddChild(FBuffTips);
    }
    SetText(FBuffTips, u"tf_buffName", name);
    SetText(FBuffTips, u"tf_buffTurn", STRING_BATTLE::RESOURCE_TIPSINFO_TurnHead + turns);
    SetText(FBuffTips, u"tf_buffDesc", description);
    ShowTip(FBuffTips, PointerPosition());
}

void TBattleStage::OnBuffMouseRollOut() {
    IsStop = false;
    if (FBuffTips) FBuffTips->SetVisible(false);
}

void TBattleStage::OnPetRoll(PointerEvent& event) {
    // The same handler serves both events that PlaceMount registers; types are told apart by their
    // address, not their value. Which of the two tips is open isn't remembered, so both are
    // closed.
    if (&event.Type == &Pointer::RollOut) {
        if (SoulOnOut) SoulOnOut();
        if (HintOnOut) HintOnOut(this);
        return;
    }
    auto* mount = dynamic_cast<TRole*>(event.CurrentTarget);
    if (!mount || !FBattleInfo) return;
    // PlaceMount turned the mount of camp 0 this way, which makes the direction stand for the
    // side.
    const TGroupRoleInfo& side = mount->Direction() ? FBattleInfo->PlayerInfo_1 : FBattleInfo->PlayerInfo_2;
    // The look and name come from the mount's id, the stage of its growth from the side's
    // MountsLevel. If either row is missing there is no tip.
    const auto image = FindRow<TPetImage>(mount->Id());
    const auto pet = FindRow<TBasePet>(quint32(side.MountsLevel));
    if (!image || !pet) return;
    QString text = pet->NeedTransLv > 0 ? STRING_BATTLE::STRING_TransPetTip : STRING_BATTLE::STRING_PetTip;
    // ReviceCount begins at 0 but is shown from 1: with a count of 2 and 5 stars the text reads 3
    // and 5.
    text.replace(u"%biglevel%"_s, QString::number(pet->ReviceCount + 1));
    text.replace(u"%level%"_s, QString::number(pet->Star));
    text.replace(u"%name%"_s, image->Name);
    // A soul formation has a tip of its own, to which the mount's text is only added; the plain
    // hint must then stay away.
    if (mount->SoulFormationID != 0) {
        const auto soul = FindRow<TSoulArray>(quint32(mount->SoulFormationID));
        if (soul && SoulOnOver) SoulOnOver(soul, text);
        return;
    }
    FHintBtn.SetCaption(text);
    if (HintOnMove) HintOnMove(this, &FHintBtn);
}

// Who stands before whom.

qint32 TBattleStage::ZBuffer(const TRole* a, const TRole* b) const {
    // The row counts first, the higher one on the screen being behind. The factor keeps any
    // difference in y above one in x: 300 against 310 gives -100000.
    if (a->PosY() != b->PosY()) return (a->PosY() - b->PosY()) * 10000;
    if (!GetStage()) return 0;
    const double middle = GetStage()->Width() / 2;
    // Within a row, whoever is nearer the middle stands behind. On the left, x of 400 against 200
    // gives 200 - 400 = -200, so a is behind; elsewhere the smaller x is behind. A pair with one
    // on each side follows the second rule.
    const bool left = a->PosX() < middle && b->PosX() < middle;
    return left ? b->PosX() - a->PosX() : a->PosX() - b->PosX();
}

void TBattleStage::ZBufferSort() {
    // Stable, so that fighters who compare equal, as all in one row do without a stage, keep their
    // order and don't flicker. The list itself is sorted, and its index then serves as the index
    // on the field.
    std::ranges::stable_sort(FPlayerRoleMgr, [this](const TRole* a, const TRole* b) { return ZBuffer(a, b) < 0; });
    for (qsizetype i = 0; i < FPlayerRoleMgr.size(); ++i)
        if (FBattleFiled->IndexOf(FPlayerRoleMgr[i]) != i) FBattleFiled->SetIndex(FPlayerRoleMgr[i], int(i));
    // Mounts come last, each at index 0, which pushes the fighters up and leaves the mounts
    // beneath all of them.
    for (TRole* mount : FPlayerPetMgr) FBattleFiled->SetIndex(mount, 0);
}

// Ctrl, Alt and the quote key copy the report.

void TBattleStage::AddUIStageOnKeyDown() {
    // The listener hangs on the stage of the user interface, not on this one, so it doesn't vanish
    // when the battle is over; Reset has to take it off.
    if (UICore()) UICore()->UIStage()->On<&TBattleStage::UIStageOnKeyDown>(Key::Down, this);
}

void TBattleStage::RemoveUIStageOnKeyDown() {
    if (UICore()) UICore()->UIStage()->Off<&TBattleStage::UIStageOnKeyDown>(Key::Down, this);
}

void TBattleStage::UIStageOnKeyDown(KeyEvent& event) {
    if (event.Ctrl && event.Alt && quint32(event.KeyCode) == CONST_KEYCODE::KEY_QUOTE && FBattleInfo)
        Device::CopyText(FBattleInfo->toString());
}

// Effects on the whole screen.

DisplayContainer* TBattleStage::ShowLayer(Ref<DisplayContainer>& layer, quint32 color) {
    // The caller's field keeps the layer, so each kind of effect creates its own once and then
    // reuses it. It takes no pointer, as it covers the whole field.
    if (!layer) {
        layer = Create<DisplayContainer>();
        layer->SetTakesPointer(false);
    }
    // The old drawing has to go first, for the colour may be another one this time. The mask drops
    // the opacity byte: 0x80FF0000 is filled as plain FF0000.
    layer->Graphics().Clear();
    layer->Graphics().BeginFill(QColor::fromRgb(color & 0xFFFFFF));
    layer->Graphics().DrawRect(0, 0, STAGE_Width, STAGE_Height);
    layer->Graphics().EndFill();
    AddChild(layer);
    layer->SetVisible(true);
    return layer;
}

void TBattleStage::ShowWhiteSprite() {
    DisplayContainer* layer = ShowLayer(FWhiteSprite, 0xFFFFFF);
    // The flash lasts 70 milliseconds before the game speed is applied; the layer is then hidden,
    // not removed, ready for the next one.
    Clock::After(SGameSpeed->EsperaDoJogo(WAIT_White), layer, [layer] { layer->SetVisible(false); });
}

void TBattleStage::FullScreenGradient(TRole*, quint32 color, double milliseconds) {
    DisplayContainer* layer = ShowLayer(FColorSprite, color);
    // The layer is reused and the last fade left it at ALPHA_Wash, so it must be made opaque
    // before it fades again.
    layer->SetAlpha(1);
    // Fades from 1 to 0.5 and then disappears at once. The duration goes to the tween as the
    // caller gave it, without the game speed.
    Tweens::To<&DisplayNode::Alpha, &DisplayNode::SetAlpha>(static_cast<DisplayNode*>(layer), ALPHA_Wash, milliseconds)
        ->OnEnd = [layer] { layer->SetVisible(false); };
}

void TBattleStage::ChangeBg(TRole* sender, qint32 background) {
    if (OnChangeBg) OnChangeBg(sender, background);
}

void TBattleStage::AntiColorBlackWhite(TRole* sender, bool on) {
    // Switching on spares the sender, switching off reaches everybody. So the effect also ends for
    // a fighter who was not the sender when it began, whoever ends it.
    for (TRole* role : FPlayerRoleMgr)
        if (!on || role != sender) role->SetAntiColorBlackWhite(on);
    for (TRole* mount : FPlayerPetMgr) mount->SetAntiColorBlackWhite(on);
    // The background belongs to the owner, who has to change it to match the figures.
    if (OnAntiColorBlackWhiteBg) OnAntiColorBlackWhiteBg(this, on);
}

void TBattleStage::RedAntiColor(TRole* sender, bool on) {
    for (TRole* role : FPlayerRoleMgr)
        if (!on || role != sender) role->SetRedAntiColor(on);
    // Mounts are never spared, as in AntiColorBlackWhite.
    for (TRole* mount : FPlayerPetMgr) mount->SetRedAntiColor(on);
    if (OnRedAntiColorBg) OnRedAntiColorBg(this, on);
}

void TBattleStage::ShowBigEffect(qint32 direction) {
    // 0 is also the default of the parameter and means no bars; it has to be ruled out before the
    // division by its absolute value below.
    if (direction == 0) return;
    constexpr double top = 20, bottom = STAGE_Height - 180 - 20, way = 250, milliseconds = 300;
    const double start = direction < 0 ? 0 : STAGE_Width;
    for (const double y : {top, bottom}) {
        BitmapNode* bar = SPoolBitmap->GetBitmap();
        FEffectSprite->AddChild(bar);
        TGameUtil::ShowEffectById(bar, BATTLE_BIGBLACK_ID);
        bar->Move(start, y);
        // The picture is mirrored for the side on the right.
        bar->SetScaleX(direction < 0 ? 1 : -1);
        TEffectControl::ShowMoveEffect(
            bar, start + direction / std::abs(direction) * way, top, milliseconds,
            [](DisplayNode* node) { SPoolBitmap->SaveBitmap(dynamic_cast<BitmapNode*>(node)); });
    }
}
