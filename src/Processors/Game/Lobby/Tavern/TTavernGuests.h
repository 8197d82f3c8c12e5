#pragma once

#include "Components/Standard/TUIPage.h"
#include "Processors/Game/Lobby/Common/TLobbyView.h"

class BitmapNode;

// Guests of the tavern (TTavernWarrior), each on a card with a button.
class TTavernGuests : public TLobbyView {
public:
    void Construct(TUIComponent* owner, DisplayContainer* clip);

    std::function<void(quint32 guest)> OnChoose; // his button

    void SetGuests(const QList<quint32>& guests);
    void SetPage(qint32 page);
    void ShowGuest(quint32 guest); // turns to his page
    void ShowResult(quint32 guest, const QString& words);
    void EnableBtn(bool on);
    QPointF PlaceOf(quint32 guest) const; // on the stage

private:
    struct TCard {
        Ptr<DisplayContainer> Clip;
        Ptr<TextField> Name, Award, Words;
        BitmapNode* Face;
        TUIButton Button;
    };
    void Update();
    void FrameOnEnter();
    void ButtonOnClick(const Event& event);
    quint32 GuestAt(size_t card) const { return FGuests.value(FPage->First() + qint32(card)); }

    std::vector<TCard> FCards;
    Ref<TUIPage> FPage;
    QList<quint32> FGuests;
    QHash<quint32, QString> FWords; // said after a game
    bool FEnabled = true;
};
