/*
 * Registers the announcements' processor and gives its messages two ways out, to the chat and to
 * the lobby's banner.
 */
#include "Processors/Game/Lobby/Chat/TProcessorChat.h"
#include "Processors/Game/Lobby/Post/TProcessorPost.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"

void FeaturePost(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorPost>([](TProcessorPost& post, TProcessorLobby& lobby) {
        if (const auto chat = lobby.Feature<TProcessorChat>())
            post.OnPost = Bind<&TProcessorChat::PostSystemMsg>(chat.Get());
        // Tests the lobby's hook on each message, so it may be set later.
        post.OnMarquee = [&lobby](THyperString* message) {
            if (lobby.OnMarquee) lobby.OnMarquee(message);
        };
    }));
}
