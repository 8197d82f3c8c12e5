#pragma once

#include "Components/Standard/TUIList.h"
#include "Processors/Game/Lobby/Common/Widgets/TProcessorSubWindow.h"

// What the boxes of a chapter hold.
class TProcessorGlobalbossAward : public TProcessorSubWindow {
public:
    void Construct(TUIComponent* owner, TLobbyParameters* parameters);
    void SetData(qint32 chapter); // and opens it

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    qint32 FChapter = 0;
    Ref<TUIList> FBoxes;
    Ptr<TextField> FTitle;
};
