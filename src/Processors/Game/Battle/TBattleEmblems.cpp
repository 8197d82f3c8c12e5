/*
 * Puts a badge for each side on the battle's screen and fills both from a battle report.
 * CheckEmblemInfo clears what the last report left, then Show looks up each side's rows and takes
 * a built-in picture or a player's own, which is cached once loaded. Show only notes the ring's
 * id; Update draws the ring. Construct has to run before the others, which use the badges' nodes
 * without a check.
 */
#include "Processors/Game/Battle/TBattleEmblems.h"

#include "Foundation/Utilities/TUtilityReflection.h"
#include "Logics/DatebaseVO/VO/AlbumRows.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Utilities/EmblemPicture.h"
#include "Utilities/Skin.h"
#include "Utilities/TGameUtil.h"

namespace {
constexpr Text CLASS_Badge = u"mc_Emblem", CLASS_Icon = u"Icon_emblem_";
constexpr double X_Badges[] = {CONST_COMMON::STAGE_Width / 2 - 150, CONST_COMMON::STAGE_Width / 2 + 200};
constexpr double Y_Badges = 140;
constexpr qint32 TYPE_BuiltIn = 1, TYPE_Own = 2;

// Brings the picture's middle to the parent's origin in whole pixels: a width of 45 gives
// floor(-22.5) = -23. It depends on the picture's size, so it has to follow each change of
// picture.
void Centre(BitmapNode* bitmap) { bitmap->Move(std::floor(-bitmap->Width() / 2), std::floor(-bitmap->Height() / 2)); }
void ShowIcon(BitmapNode* icon, Ref<Picture> picture) {
    icon->SetPicture(std::move(picture));
    Centre(icon);
}
} // namespace

void TBattleEmblems::Construct(DisplayContainer* screen) {
    for (size_t i = 0; i < FBadges.size(); ++i) {
        const auto clip = TUtilityReflection::CreateDisplayObjectInstance(CLASS_Badge);
        TBadge& badge = FBadges[i];
        badge.Clip = dynamic_cast<TimelineClip*>(clip.Get());
        const Skin skin(badge.Clip, this);
        for (const auto& [part, bitmap] : {std::pair(u"effSpr"_s, &badge.Ring), std::pair(u"pos"_s, &badge.Icon)}) {
            const auto made = Create<BitmapNode>();
            skin.Clip(part)->AddChild(made);
            *bitmap = made;
        }
        clip->SetName(CLASS_Badge);
        clip->Move(X_Badges[i], Y_Badges);
        clip->SetVisible(false);
        screen->AddChild(clip);
    }
}

// The picture on the right is asked for first.
void TBattleEmblems::CheckEmblemInfo(const TBattleInfo& report) {
    Clear();
    Show(FBadges[1], report.PlayerInfo_2, u"false"_s);
    Show(FBadges[0], report.PlayerInfo_1, u"true"_s);
}

void TBattleEmblems::Show(TBadge& badge, const TGroupRoleInfo& side, const QString& query) {
    const auto ring = FindRow<TEmblem>(quint32(side.RingId));
    // An unknown ring only gives id 0; whether the badge is visible depends on the emblem's row
    // alone.
    badge.RingId = ring ? quint32(ring->Unlockcondition) : 0;
    const auto emblem = FindRow<TEmblem>(quint32(side.EmblemId));
    badge.Clip->SetVisible(emblem);
    if (!emblem) return;
    if (emblem->Type == TYPE_BuiltIn)
        ShowIcon(badge.Icon, TUtilityReflection::CreatePictureInstance(CLASS_Icon + QString::number(emblem->Imageid)));
    if (emblem->Type == TYPE_Own) LoadEmblemIcon(badge, side.UserId, emblem->Identifier(), query);
}

void TBattleEmblems::LoadEmblemIcon(TBadge& badge, const QString& user, quint32 emblem, const QString& query) {
    const QString address = EmblemPicture::Address(user, emblem);
    // The key is the address without the query, so both sides share an entry although their
    // requests differ. A null entry counts as none and is asked for again.
    if (const auto known = FCacheList.value(address)) return ShowIcon(badge.Icon, known);
    // The badge can be held by reference because it is an element of FBadges, which stays in place
    // as long as this object does. The address is copied, since the answer may come after this
    // call has returned.
    const auto done = [this, &badge, address](const Ref<Picture>& picture) {
        FCacheList[address] = picture;
        ShowIcon(badge.Icon, picture);
    };
    badge.Request = EmblemPicture::Load(this, EmblemPicture::Address(user, emblem, query), done);
}

void TBattleEmblems::Update() {
    for (const TBadge& badge : FBadges) {
        TGameUtil::ShowAnimationByID(TGameUtil::Type_Emblem, badge.Ring, CONST_MODULES::MODULE_Battle, badge.RingId);
        Centre(badge.Ring);
    }
}

void TBattleEmblems::Clear() {
    for (TBadge& badge : FBadges) {
        Http::Cancel(std::exchange(badge.Request, 0)); // it was for another battle
        badge.Icon->SetPicture(nullptr);
        badge.Clip->SetVisible(false);
        badge.RingId = 0;
    }
}
