/*
 * Shows the stamina gifts received from friends and lets the player take one or all. It sends
 * nothing itself: the buttons call OnTake, and the owner calls UpdateView once the shared digests
 * have changed. OnTake must be set before a button is pressed.
 */
#include "Processors/Game/Lobby/Social/Friends/TGiveAndGetTiLi.h"

#include "Logics/Characters/TFriendDigests.h"
#include "Resources/Strings/STRING_FRIEND.h"

using namespace STRING_FRIEND;

namespace {
constexpr double LIST_Height = 210;
} // namespace

void TGiveAndGetTiLi::Construct(TUIComponent* owner, DisplayContainer* clip, TFriendDigests* friends) {
    TUIComponent::Construct(owner);
    FClip = clip;
    FFriends = friends;
    const Skin skin(clip, this);
    FList = Create<TUIList>(this, skin.Clip(u"mc_list"_s), u"MC_FriendGift"_s, LIST_Height);
    skin.Text(u"TF_Taken"_s, FTaken);
    // The worth is written only once, so OneTimesNum must be set before this window is
    // constructed.
    skin.Text(u"TF_Worth"_s)->SetText(FORMAT_GiftWorth.Arg(friends->OneTimesNum));
    skin.Button<&TGiveAndGetTiLi::ButtonOnTakeAll>(u"Btn_TakeAll"_s, FTakeAll);
    skin.Button<&TGiveAndGetTiLi::Close>(u"Btn_Close"_s);
    Close();
}

void TGiveAndGetTiLi::Open() {
    FClip->SetVisible(true);
    UpdateView();
}

void TGiveAndGetTiLi::UpdateView() {
    QList<TFriendGift> gifts;
    for (const TFriendDigestTiLi* gift : FFriends->GetVecByType(TFriendDigestTiLi::TYPE_Received))
        gifts += {*gift, gift->Name, gift->Level, quint32(gift->IsGet)};
    FList->Show(gifts, [this](const TUIList::Row& row, qsizetype, const TFriendGift& gift) {
        row.Show(u"TF_Name"_s, gift.Name);
        // The handler keeps its own copy of the gift, as the local list is gone by the time of a
        // click.
        row.Button(u"Btn_Take"_s, gift.IsGet == 0, [=, this] { OnTake({gift, TFriendShare::MODE_One}); });
    });
    FTaken->SetText(FORMAT_TakenCount.Arg(FFriends->GetLingQuCount(), FFriends->GetCountMax));
    FTakeAll.SetEnabled(FFriends->OneKeyGetIsCanClcik());
}
