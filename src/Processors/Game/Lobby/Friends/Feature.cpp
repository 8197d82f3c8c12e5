#include "Logics/Characters/TDigest.h"
#include "Processors/Game/Lobby/Friends/TProcessorFriend.h"
#include "Processors/Game/Lobby/Mail/TProcessorMail.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"

void FeatureFriends(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorFriend>([](TProcessorFriend& friends, TProcessorLobby& lobby) {
        friends.OnMail = [&lobby](const TFriendDigest& player) {
            const auto mail = lobby.Feature<TProcessorMail>();
            if (!mail) return;
            mail->SetWriteMail(player);
            lobby.ProcessorWindowsSwitch(mail.Get());
        };
    }));
}
