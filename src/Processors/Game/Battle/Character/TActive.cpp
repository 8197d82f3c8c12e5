/*
 * Shows a figure frame by frame: its id decides the kind, the kind picks the table row, and the
 * row gives name, sounds and attack scripts, while the model's texture gives the pictures.
 * Construct or ResetActive sets this up; from then on UpdateActive shows the frame of action
 * FIndex at FTickReference and moves that clock on. A common figure fills in until the texture has
 * come. An action that doesn't loop falls back to the resting one when its frames run out.
 * Highlight and colour modes share the filters of the body, so one replaces the other.
 */
#include "Processors/Game/Battle/Character/TActive.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Display/Module.h"
#include "Platform/Display/Stage.h"
#include "Platform/Display/TextField.h"
#include "Platform/Tween.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_CHARACTER.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_CURSOR.h"
#include "Resources/Strings/STRING_BATTLE.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_COMMON;

namespace {
constexpr qint32 ID_Enemies = TRoleBattleInfo::LAST_Hero, ID_Others = 18000000, ID_NPCs = 22100000; // where kinds end
constexpr qint32 NAME_Width = 120, NAME_Height = 30, NAME_Distance = 12;

FilterList Look(std::initializer_list<TGameUtil::TFilter> names) {
    FilterList filters;
    for (const auto name : names) filters += TGameUtil::GetFilter(name);
    return filters;
}

template <class T> T* Layer(DisplayContainer* parent) {
    const Ref<T> layer = Create<T>();
    layer->SetTakesPointer(false);
    if constexpr (requires { layer->SetChildrenTakePointer(false); }) layer->SetChildrenTakePointer(false);
    parent->AddChild(layer);
    return layer;
}
} // namespace

void TActive::Construct(TUIComponent* parent, quint32 id, quint32 module, bool inFight, bool showName, bool hasTip,
                        qint32 soulFormation) {
    TUIComponent::Construct(parent);
    FId = id;
    FModelId = module;
    FIsInFight = inFight;
    FShowName = showName;
    FHasTip = hasTip;
    SoulFormationID = soulFormation;
    FResourcesType = CheckType();
    InitActive();
}

// The scripts are read by kind, so CheckType must have run. Layers are added from back to front,
// and this order puts the name above the body. LoadTexture hides FBitmap and CheckName fills
// FNameSprite, so both follow the layers. The buff strip is made without Layer, which would stop
// it from taking the pointer.
void TActive::InitActive() {
    FIndex = RestAction();
    GetAttackEffect();
    FBgSprite = Layer<DisplayContainer>(this);
    FShaderBmp = Layer<BitmapNode>(this);
    FBitmap = Layer<BitmapNode>(this);
    FNameSprite = Layer<DisplayContainer>(this);
    FEffectSprite = Layer<DisplayContainer>(this);
    FEffectBitmap = Layer<BitmapNode>(this);
    FResourcesId = GetResourceID(FId);
    FBigHeadId = GetBigHeadID(FId);
    LoadTexture();
    CheckName();
    const auto buffs = Create<DisplayContainer>();
    AddChild(buffs);
    FBuffSprite = buffs;
}

// A soul formation outranks the id. Ids above 22100000 are NPCs, those below 18000000 split at
// LAST_Hero into heroes and enemies, and what lies between, such as 20000000, is TYPE_NONE and
// gets no row.
qint32 TActive::CheckType() const {
    if (SoulFormationID != 0) return TYPE_SOULFORMATION;
    if (FId > ID_NPCs) return TYPE_NPC;
    if (FId < ID_Others) return FId > ID_Enemies ? TYPE_ENEMY : TYPE_HERO;
    return TYPE_NONE;
}

quint32 TActive::GetResourceID(quint32 id) const {
    const auto row = FindRow<TRoleModel>(id);
    return row ? row->Model : id;
}

quint32 TActive::GetBigHeadID(quint32 id) const {
    const auto row = FindRow<TRoleModel>(id);
    return row ? row->RoleStyle : id;
}

// The rows are cleared first, because a figure that is used again may have been of another kind,
// and other methods tell the kind by the row that is set. Where a row is missing, FAttackEffect
// keeps its former value; ResetRole empties it beforehand.
void TActive::GetAttackEffect() {
    FHero = nullptr;
    FEnemy = nullptr;
    FNpc = nullptr;
    FSoulArray = nullptr;
    QString script;
    switch (FResourcesType) {
    case TYPE_HERO:
        FHero = FindRow<TBaseHero>(FId);
        if (!FHero) return;
        script = FHero->AttackEffect;
        break;
    case TYPE_ENEMY:
        FEnemy = FindRow<TEnemy>(FId);
        if (!FEnemy) return;
        script = FEnemy->Effects;
        break;
    case TYPE_NPC:
        FNpc = FindRow<TNPC>(FId);
        break;
    case TYPE_SOULFORMATION: {
        FSoulArray = FindRow<TSoulArray>(quint32(SoulFormationID));
        // The leader's profession picks one of two scripts, so there is none until
        // SetRoleBattleInfo has named the leader.
        const auto leader = FRoleBattleInfo ? FindRow<TBaseHero>(quint32(FRoleBattleInfo->RoleId)) : nullptr;
        if (!FSoulArray || !leader) return;
        const bool intellect = leader->Profession == CONST_CHARACTER::PROFESSION_Intellect;
        script = intellect ? FSoulArray->attackEffect1 : FSoulArray->attackEffect;
        break;
    }
    default:
        break;
    }
    FAttackEffect = Value::FromJsonOrNone(script);
    // No script, or a plain 0, becomes an empty record, so that a lookup by skill still works and
    // finds nothing.
    if (LooselyEqual(FAttackEffect, 0) || FAttackEffect.IsNone()) FAttackEffect = Value::NewRecord();
}

void TActive::CheckName() {
    if (!FShowName) {
        if (FNameTextFiled) FNameTextFiled->SetVisible(false);
        return;
    }
    if (!FNameTextFiled) {
        FNameTextFiled = Layer<TextField>(FNameSprite);
        FNameTextFiled->SetDefaultFormat({.Size = 12, .Align = TextFormat::Centre});
        FNameTextFiled->SetEffects({.Outline = QColor(0x20, 0x14, 0x10)});
        FNameTextFiled->SetWidth(NAME_Width);
        FNameTextFiled->SetHeight(NAME_Height);
        FNameTextFiled->SetX(-NAME_Width / 2);
    }
    QString name = STRING_BATTLE::STRING_PassDoor;
    qint64 quality = 1;
    const auto take = [&](const auto& row) {
        name = row.Name;
        if constexpr (requires { row.Quality; }) quality = row.Quality;
    };
    // The main hero takes name and quality from the player's character, or from the table row if
    // there is none. A figure without a row keeps the door's name and quality 1.
    if (const auto hero = FHero && FHero->IsMain ? SLogicsCore->Character()->GetMainHero() : nullptr) take(*hero);
    else if (FHero) take(*FHero);
    else if (FEnemy) take(*FEnemy);
    else if (FNpc) take(*FNpc);
    FNameTextFiled->SetColor(QColor::fromRgb(quint32(QUALITYCOLOR_INDEX[quality])));
    FNameTextFiled->SetText(name);
    FNameTextFiled->SetVisible(true);
}

void TActive::SetRoleName(const QString& name) {
    if (FNameTextFiled) FNameTextFiled->SetText(name);
}

// Its texture, or the common figure as long as it is on its way.
void TActive::LoadTexture() {
    // A texture with a count of 0 is treated as missing. UpdateActive comes back here frame after
    // frame until there is one.
    FTexture = SResourcesCore->TexturesModel()->GetTextureByIdentifier(FResourcesId).Get();
    if (FTexture && FTexture->Count() > 0) return;
    FTexture = nullptr;
    FBitmap->SetVisible(false);
    ShowDemoPeople();
    SResourcesCore->TexturesModel()->LoadSecondary(FResourcesId, FModelId);
}

void TActive::ShowDemoPeople() {
    if (!FDemoPeople) {
        FDemoPeople = SModules->Make(RESOURCE_ClassName_MC_DefaultRoleTexture);
        if (FDemoPeople) AddChild(FDemoPeople);
    }
    if (FDemoPeople) FDemoPeople->SetVisible(true);
}

void TActive::ReloadRole() { LoadTexture(); }

void TActive::UpdateActive() {
    if (!GetStage()) return;
    UpdateAura();
    if (!FShaderBmp->GetPicture()) TGameUtil::ShowEffectById(FShaderBmp, CONST_BATTLE::Public_Effect_Shadow);
    if (!FTexture || FTexture->Count() == 0) LoadTexture(); // it may have been released meanwhile
    if (FTexture) {
        UpdateAction();
        // The common figure gives way to the body here. It is kept hidden for the next loading, so
        // this branch goes on running in later frames.
        if (FDemoPeople) {
            FBitmap->SetVisible(true);
            FDemoPeople->SetVisible(false);
            CheckDirection();
        }
    }
    if (FShowName) FNameSprite->SetY(-RoleHeight() - NAME_Distance);
}

void TActive::UpdateAura() {
    const bool has = FHero && FHero->TransState >= 1 && !FHero->IsMain;
    if (has) TGameUtil::ShowEffectById(FEffectBitmap, Nija_Reincarnation_Effect_NotMain);
    else FEffectBitmap->SetPicture(nullptr);
    FEffectBitmap->SetVisible(has);
}

void TActive::UpdateAction() {
    const auto sequence = FTexture->GetAnimationSequenceByIndex(FIndex);
    if (!sequence) return;
    if (const auto frame = sequence->GetAnimationFrameByTick(FTickReference)) {
        // The picture is changed when the surface differs, not in every frame. Moving it by the
        // negative pivot puts the pivot on the figure's origin.
        if (FBitmap->GetPicture() != frame->Surface()) {
            FBitmap->SetPicture(frame->Surface());
            FBitmap->Move(-frame->Pivot().X(), -frame->Pivot().Y());
        }
    } else {
        // No frame at this tick means that the sequence has run out. The callback is fetched
        // before FIndex changes, as it belongs to the action that ended, and called last, so that
        // it may start another action without being overruled.
        const auto onEnd = FCallBackDict.value(FIndex);
        if (sequence->Timing() != TAnimationSequence::TIMING_Loop) {
            FIndex = RestAction();
            if (FIdlePosition) Move(FIdlePosition->x(), FIdlePosition->y());
        }
        if (onEnd) onEnd();
    }
    // At 25 frames a second this adds 40 milliseconds.
    if (const Stage* stage = GetStage()) FTickReference = Numbers::ToInt(FTickReference + 1000 / stage->FrameRate());
}

// Unlike PlayRun, this sets the clock back, so a repeated action starts again from its first
// frame.
void TActive::PlayAction(qint32 action) {
    FTickReference = 0;
    FIndex = action;
}

// Running and the two idle actions are carried out here. For others the skill and targets are
// noted and nothing more happens; onEnd is called for the idle actions alone.
void TActive::ActivePlay(qint32 action, qint32 skill, const Battle::TRoles& targets, const TTargetInfos&,
                         std::function<void()> onEnd, quint32, bool) {
    if (FIsDie) return;
    FTargets = targets;
    FSkillId = skill;
    FSkilling = IsSkill(skill);
    if (action == TYPE_ACTIVE_RUN) return PlayRun();
    if (action != TYPE_ACTIVE_IDLE && action != TYPE_ACTIVE_FIGHT_IDLE) return;
    FIndex = action;
    CheckDirection();
    if (onEnd) onEnd();
}

// The time follows from the way: 250 pixels at 500 a second take 500 milliseconds. With no way to
// go onEnd is called at once. A tween already moving the figure is ended first, or two would pull
// at its position.
void TActive::MoveTo(std::function<void()> onEnd, qint32 x, qint32 y, double speed) {
    Tweens::End(this);
    const double distance = TGameUtil::GetDistance(X(), Y(), x, y);
    if (distance == 0) {
        if (onEnd) onEnd();
        return;
    }
    const auto way = Create<Tween>(1000 * distance / speed);
    way->To<&TActive::PosX, &TActive::SetPosX>(this, x)->To<&TActive::PosY, &TActive::SetPosY>(this, y);
    way->OnEnd = std::move(onEnd);
    way->Start();
}

// Negative numbers are special commands and not skills. Without a hero or enemy row nothing counts
// as a skill.
bool TActive::IsSkill(qint32 skill) const {
    if (skill < 0) return false;
    return FEnemy ? skill != FEnemy->Normal : FHero && skill != FHero->NormalAttack;
}

qint32 TActive::ActiveType(qint32 skill) const {
    if (FResourcesType == TYPE_SOULFORMATION || IsSkill(skill)) return TYPE_ACTIVE_SKILL;
    if (skill > 0) return TYPE_ACTIVE_ATTACK;
    switch (skill) {
    case -1:
        return TYPE_ACTIVE_GRIDFILE;
    case -2:
        return TYPE_ACTIVE_DEADSKILL;
    case -3:
        return TYPE_ACTIVE_RELIVE;
    case -4:
        return TYPE_ACTIVE_HURTHP;
    default:
        return TYPE_ACTIVE_IDLE;
    }
}

bool TActive::IsMouseInBitmapRect() const {
    // Without a picture there is no rectangle to test; true lets CheckMouseInColor go on to the
    // common figure.
    if (!FBitmap->GetPicture()) return true;
    const QPointF mouse = PointerPosition() - QPointF(FBitmap->X(), FBitmap->Y());
    return mouse.x() > 0 && mouse.y() > 0 && mouse.x() < FBitmap->Width() && mouse.y() < FBitmap->Height();
}

bool TActive::CheckMouseInColor() {
    if (FIsDie || !IsMouseInBitmapRect()) return false;
    const QPointF mouse = PointerPosition();
    if (const auto& picture = FBitmap->GetPicture())
        return picture->Pixel(int(mouse.x() - FBitmap->X()), int(mouse.y() - FBitmap->Y())) != 0;
    if (!FDemoPeople) return false;
    const QPointF own = mouse - QPointF(FDemoPeople->X(), FDemoPeople->Y());
    const double half = FDemoPeople->Width() / 2;
    return own.x() > -half && own.x() < half && own.y() > -FDemoPeople->Height() && own.y() < FDemoPeople->Y();
}

// The name is scaled along with the figure: -1 times -1 is 1, so it reads the right way round.
void TActive::SetScaleX(double scale) {
    TUIComponent::SetScaleX(scale);
    FNameSprite->SetScaleX(scale);
}

void TActive::SetDirection(bool right) {
    FIsLeft = right;
    SetScaleX(right ? std::abs(ScaleX()) : -std::abs(ScaleX()));
}

// The sign of the scale follows the way it goes, and an equal x leaves it alone. FIsLeft isn't
// touched, so SetDirection(FIsLeft) can later turn the figure back to its own side.
void TActive::SetPosX(qint32 x) {
    if (x != PosX()) SetScaleX(x > PosX() ? std::abs(ScaleX()) : -std::abs(ScaleX()));
    SetX(x);
}

void TActive::SetShowHighLight(bool show) {
    // The highlight would replace the filters of a colour mode on FBitmap, so it stays out while
    // one is on.
    if (FIsAntiColorBlackWhite || FIsRedAntiColor || FIsDie || FIsShowHighLight == show) return;
    FIsShowHighLight = show;
    FBitmap->SetFilters(show ? Look({TGameUtil::highLightFilters}) : FilterList());
}

void TActive::SetBodyFilters(const FilterList& filters) {
    for (DisplayNode* part : std::initializer_list<DisplayNode*>{FBitmap, FShaderBmp, FBuffSprite, FBgSprite})
        part->SetFilters(filters);
}

// The caller passes the flag of its mode. Filters replace one another, so the last call wins, and
// switching one mode off clears the body whatever the other flag says.
void TActive::SetColorMode(bool& mode, bool on, const FilterList& filters) {
    if (FIsDie) return;
    mode = on;
    SetBodyFilters(on ? filters : FilterList());
}

void TActive::SetAntiColorBlackWhite(bool on) {
    SetColorMode(FIsAntiColorBlackWhite, on, Look({TGameUtil::AntiColorFilters, TGameUtil::rBlackFilters}));
}

void TActive::SetRedAntiColor(bool on) {
    SetColorMode(FIsRedAntiColor, on, Look({TGameUtil::rBlackFilters, TGameUtil::RedAntiColorFilters}));
}

void TActive::ResetColor() { SetBodyFilters({}); }

// The order matters: CheckType reads FId and SoulFormationID, which the caller sets beforehand,
// and GetAttackEffect reads the type. RestAction needs FIsInFight, and LoadTexture needs the new
// FResourcesId. The figure ends at 0, 0, so its place has to be set afterwards.
void TActive::ResetActive(TUIComponent* parent, quint32 id, quint32 module, bool inFight, bool showName, bool hasTip) {
    if (parent) parent->AddChild(this);
    SetVisible(true);
    FId = id;
    FModelId = module;
    FResourcesType = CheckType();
    SetDirection(true);
    FBitmap->SetPicture(nullptr);
    GetAttackEffect();
    FIsInFight = inFight;
    FShowName = showName;
    FHasTip = hasTip;
    FIsDie = false;
    FCallBackDict.clear();
    FIndex = RestAction();
    FTargets.clear();
    FResourcesId = GetResourceID(id);
    FBigHeadId = GetBigHeadID(id);
    LoadTexture();
    CheckName();
    ResetColor();
    Move(0, 0);
}

void TActive::Releasing() {
    FTexture = nullptr;
    for (BitmapNode* bitmap : {FBitmap, FShaderBmp, FEffectBitmap}) bitmap->SetPicture(nullptr);
}

quint32 TActive::Cursor() const {
    return FCursorHovering ? CONST_CURSOR::CURSORID_Enemy : CONST_CURSOR::CURSORID_Default;
}

TUIComponent* TActive::CursorDisplayObject() const {
    DisplayContainer* above = DisplayParent(); // one that is used again has no other parent
    for (int i = 0; i < 2 && above; ++i) above = above->Parent();
    return dynamic_cast<TUIComponent*>(above);
}

quint32 TActive::SoundID() const { return FHero ? FHero->Soundid : FEnemy ? FEnemy->Soundid : 0; }
quint32 TActive::SkillSound() const { return FHero ? FHero->Skillsound : FEnemy ? FEnemy->Skillsound : 0; }

DisplayNode* TActive::Display() const { return FBitmap->GetPicture() ? FBitmap : FDemoPeople.Get(); }
double TActive::RoleWidth() const {
    if (FBitmap->GetPicture()) return FBitmap->Width();
    return FDemoPeople && FDemoPeople->Visible() ? FDemoPeople->Width() : 0;
}
// As it rests: what is over its head doesn't nod with it.
double TActive::RoleHeight() const {
    // The first resting frame counts, then the current picture, then the common figure if visible,
    // and otherwise 0.
    const auto rest = FTexture ? FTexture->GetAnimationSequenceByIndex(RestAction()) : nullptr;
    if (const auto frame = rest ? rest->GetAnimationFrameByIndex(0) : nullptr) return frame->Surface()->Height();
    if (FBitmap->GetPicture()) return FBitmap->Height();
    return FDemoPeople && FDemoPeople->Visible() ? FDemoPeople->Height() : 0;
}
