/*
 * Adds the chat to the lobby's features and joins it to its neighbours by callbacks alone, once
 * both chat and lobby exist. Requests, texts and error codes run from the chat to the lobby and
 * its parameters, while options and system texts come the other way. Friends and the inspector are
 * joined if the lobby has them at that moment.
 */
#include "Processors/Game/Lobby/Chat/TProcessorChat.h"
#include "Processors/Game/Lobby/Friends/TProcessorFriend.h"
#include "Processors/Game/Lobby/Inspector/TProcessorInspector.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Resources/Constants/CONST_EFFECT.h"

void FeatureChat(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorChat>([](TProcessorChat& chat, TProcessorLobby& lobby) {
        TLobbyParameters& services = lobby.Parameters();
        chat.SetVisible(false);
        lobby.SetChatOptions = Bind<&TProcessorChat::SetChatOptions>(&chat);
        services.OnChatSystemText = [&chat](auto*, const QString& text) { chat.SystemTextOuput(text); };

        chat.OnEffectText = [&services](const QString& text) {
            services.OnEffectText(nullptr, text, nullptr, nullptr, CONST_EFFECT::CAPACITY_ParallelOutputRows);
        };
        chat.OnErrorCode = Bind<&TProcessorLobby::EffectGenerateTextByErrorCode>(&lobby);
        // Looks the lobby's handler up at each message, so one that is set later still gets them;
        // while there is none, the message is dropped.
        chat.OnMarquee = [&lobby](THyperString* message) {
            if (lobby.OnMarquee) lobby.OnMarquee(message);
        };
        chat.OnTyphon = [&lobby](THyperString* message) {
            if (lobby.OnTyphon) lobby.OnTyphon(message);
        };
        // Taken over by assignment here, unlike the two above, which ask the lobby anew at each
        // message.
        chat.OnShowHeroInfor = services.OnRequestShowHero;
        chat.OnShowInventoryInfor = services.OnRequestInventoryInfor;
        chat.OnShowHeroDescription = services.OnRequestShowHeroDescription;
        // Tested once, now: without a handler at this moment the chat's own callback isn't set.
        if (services.OnShortcutHyperlinks)
            chat.OnShortcutHyperlinks = [&services](quint32 position, quint32 type, quint32 subValue) {
                services.OnShortcutHyperlinks(nullptr, position, type, subValue, nullptr);
            };
        chat.OnGmUp = [&lobby] { lobby.OpenWindow(u"TProcessorBugList"_s); };

        if (const auto friends = lobby.Feature<TProcessorFriend>()) {
            chat.OnInquiryReq = Bind<&TProcessorFriend::ProcessorInquiryCharacterIDByNickname>(friends.Get());
            chat.OnInterpersonalRelationships =
                Bind<&TProcessorFriend::ProcessorInterpersonalRelationshipsReq>(friends.Get());
            friends->OnInquiryRet = Bind<&TProcessorChat::ProcessorInquiryCharacterIDRet>(&chat);
            friends->OnWhisper = Bind<&TProcessorChat::ChatWhisperByDigest>(&chat);
        }
        if (const auto inspector = lobby.Feature<TProcessorInspector>())
            inspector->OnAntiAddiction = Bind<&TProcessorChat::ProcessorAntiAddiction>(&chat);
    }));
}
