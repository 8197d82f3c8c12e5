/*
 * Registers the privilege's window and ties it to the features that it helps. Spent uses are
 * passed on to the smithy, arena or league for a fresh free count, the shortcut bar shows its icon
 * by level, and the mall opens through the lobby.
 */
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/QuandrisSevrin/QuandrisSevrinData.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Arena/TProcessorArena.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/GroupBattle/TProcessorGroupBattle.h"
#include "Processors/Game/Lobby/QuandrisSevrin/TProcessorQuandrisSevrin.h"
#include "Processors/Game/Lobby/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Lobby/Smithy/TProcessorSmithy.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_NETWORK.h"

void FeatureQuandrisSevrinWindow(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorQuandrisSevrin>([](TProcessorQuandrisSevrin& window, TProcessorLobby& lobby) {
        const auto arena = lobby.Feature<TProcessorArena>();
        const auto smithy = lobby.Feature<TProcessorSmithy>();
        const auto league = lobby.Feature<TProcessorGroupBattle>();
        // Copies of the three lookups are kept, and a feature that was not found is skipped.
        window.UpdateOthersPanel = [arena, league, smithy](qint32 type) {
            if (type == QuandrisSevrinData::TYPE_Smithy && smithy) smithy->UpdateFreeCount();
            if (type == QuandrisSevrinData::TYPE_Arena && arena) arena->UpdateFreeCount();
            if (type == QuandrisSevrinData::TYPE_GroupBattle && league) league->UpdateFreeCount();
        };
        if (const auto bars = lobby.Feature<TProcessorShortcuts>()) {
            // The level is compared on each call, and the required level itself is enough: with 30
            // configured, 29 hides the icon and 30 shows it.
            const auto show = [bars] {
                const quint32 level = ConfigValueOrNone(CONST_CONFIGVALUE::QuandrisSevrin_Openlevel).ToUInt();
                bars->ShowAvatarIcon(CONST_SHORTCUTS::TYPE_AvatarIcon_QuandrisSevrin,
                                     SLogicsCore->Character()->GetMainLevel() >= level);
            };
            lobby.OnEnterScene += [show](quint32 packet) {
                // Other scenes pass here too, but only entering a town decides on the icon.
                if (packet == CONST_NETWORK::PACKETID_SC_Enter_Town) show();
            };
            // Lets the icon appear on a level-up too, without entering the town again.
            SLobbyNews->Level.Hear(show);
        }
        window.JumpTerm = [&lobby] { lobby.OpenWindow(u"TPressorWindowNewMall"_s); };
    }));
}
