#pragma once

#include "Components/Standard/TUIList.h"
#include "Processors/Game/Lobby/Common/Widgets/TProcessorSubWindow.h"
#include "Processors/Game/Lobby/Heroes/NinjaRelation/TNinjaRelationOffer.h"

// Souls or gold for a bond, many times at once.
class TProcessorNewExchangeFream : public TProcessorSubWindow {
public:
    std::function<void(qint32 kind, quint32 count, quint32 experience)> BackFun; // what the player has chosen

    void Construct(TUIComponent* owner, TLobbyParameters* parameters);
    void StartShow(qint32 kind, const QList<quint32>& counts, const TNinjaGroupBuff& bond); // and opens it

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    void Choose(quint32 count);

    TNinjaRelationOffer FOffer;
    QList<quint32> FCounts;
    QString FBond;
    Ref<TUIList> FList;
    Ptr<TextField> FName, FHave;
};
