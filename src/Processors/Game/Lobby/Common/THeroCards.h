#pragma once

#include "Components/Standard/TUIPage.h"
#include "Foundation/Common/TCoordinate.h"
#include "Processors/Game/Lobby/Common/TLobbyView.h"

class BitmapNode;

struct THeroCard {
    quint32 Identifier = 0; // the owner's own
    quint32 Hero = 0;       // whose face it shows
    QString Name, Note, Words;
    QString Button; // none: the card has nothing to press
    bool Enabled = true;
    quint32 Souls = 0; // the note is a price in these: a SOULTYPE, else none
};

// Cards of heroes, a page at a time, each with a button: _heroes.svg#HeroCards5.
class THeroCards : public TLobbyView {
public:
    void Construct(TUIComponent* owner, DisplayContainer* clip, quint32 module);

    std::function<void(quint32 identifier)> OnChoose;

    void SetCards(const QList<THeroCard>& cards); // the page stays
    void SetPage(qint32 page);
    void ShowCard(quint32 identifier);                 // turns to its page
    TCoordinate FaceOnStage(quint32 identifier) const; // of one on this page: the middle of its face

private:
    struct TPart {
        Ptr<DisplayContainer> Clip;
        Ptr<TimelineClip> Rays, Souls; // in the colours of his quality, and of his price
        Ptr<TextField> Name, Note, Words;
        BitmapNode* Face;
        TUIButton Button;
    };
    void Update();
    void FrameOnEnter();
    void ButtonOnClick(const Event& event);
    THeroCard At(size_t part) const { return FCards.value(FPage->First() + qint32(part)); }

    std::vector<TPart> FParts;
    Ref<TUIPage> FPage;
    QList<THeroCard> FCards;
    quint32 FModule = 0;
};
