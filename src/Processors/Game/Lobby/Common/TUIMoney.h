#pragma once

#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Utilities/Skin.h"

// What the player has: the texts "TF_Silver" and "TF_Gold" of a clip, which follow each change.
class TUIMoney : public TUIComponent {
public:
    void Construct(TUIComponent* owner, const Skin& skin) {
        TUIComponent::Construct(owner);
        FSilver = skin.Text(u"TF_Silver"_s);
        FGold = skin.Text(u"TF_Gold"_s);
        SLobbyNews->Money.Hear<&TUIMoney::Update>(this);
        Update();
    }
    void Update() {
        const TCharacter& character = *SLogicsCore->Character();
        FSilver->SetText(character.CreditSilverCoin.ToString());
        FGold->SetText(QString::number(character.CreditGold()));
    }

private:
    Ptr<TextField> FSilver, FGold;
};
