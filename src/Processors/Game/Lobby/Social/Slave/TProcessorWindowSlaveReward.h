/*
 * Declares a small window about one disciple, opened through Update, since a bare Mount would show
 * the one kept from the last time.
 */
#pragma once

#include "Logics/Mentorship/TMentorship.h"
#include "Processors/Game/Lobby/Common/Widgets/TProcessorSubWindow.h"

// What a disciple brings.
class TProcessorWindowSlaveReward : public TProcessorSubWindow {
public:
    void Construct(TUIComponent* owner, TLobbyParameters* parameters);
    void Update(const TDisciple& disciple); // and opens it

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    // A copy, so that the window doesn't hang on the caller's disciple while it is open.
    TDisciple FDisciple;
    Ref<TUIShowItem> FRewards;
    Ptr<TextField> FName;
};
