#pragma once

#include "Components/Standard/TUIPage.h"
#include "Utilities/Skin.h"

// A list in pages: the rows "MC_Row_0", "MC_Row_1" and so on of a clip, and its "MC_Page" to turn them. The window says
// how many entries there are, and fills the rows that show.
//
//     FMembers = Create<TUIRows>(this);
//     FMembers->OnShow = [this](const Skin& row, qint32 index) { row.Text("TF_Name")->SetText(…); };
//     FMembers->OnButton = [this](const QString& button, qint32 index) { if (button == "Btn_Kick") … };
//     FMembers->Perform_UIDispatch(skin.Clip("MC_Members"));
//     FMembers->UpdateUI(members.size());
class TUIRows : public TUIComponent {
public:
    std::function<void(const Skin& row, qint32 index)> OnShow;
    std::function<void(const QString& button, qint32 index)> OnButton; // one of a row's "Btn_…"

    void Perform_UIDispatch(DisplayContainer* clip);
    void UpdateUI(qint32 quantity); // stays on its page
    void Reset() { FPage->Reset(); }

private:
    void Show();
    void ButtonOnClick(const Event& event);

    std::vector<DisplayContainer*> FRows;
    Ref<TUIPage> FPage;
};
