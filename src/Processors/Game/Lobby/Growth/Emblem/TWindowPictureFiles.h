#pragma once

#include "Components/Standard/TUIList.h"
#include "Processors/Game/Lobby/Common/TLobbyView.h"

// Lets the player pick a picture file.
class TWindowPictureFiles : public TLobbyView {
public:
    void Construct(TUIComponent* owner, DisplayContainer* clip);

    std::function<void(const QImage& picture)> OnPick; // null: it can't be read

    void Open(); // where he was the last time
    using TLobbyView::Close;

private:
    void ShowFolder(const QString& folder);

    Ref<TUIList> FList;
    Ptr<TextField> FPath;
    QString FFolder;
};
