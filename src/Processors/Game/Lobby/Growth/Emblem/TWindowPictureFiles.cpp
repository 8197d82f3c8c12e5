/*
 * Shows the entries of one folder as rows and hands the picked picture to OnPick. Open starts at
 * the first folder or at the one kept in FFolder; a press on a folder calls ShowFolder again, and
 * a press on a file ends the choice.
 */
#include "Processors/Game/Lobby/Growth/Emblem/TWindowPictureFiles.h"

#include "Platform/PictureFiles.h"
#include "Resources/Strings/STRING_EMBLEM.h"

namespace {
constexpr double HEIGHT_Files = 250;
}

void TWindowPictureFiles::Construct(TUIComponent* owner, DisplayContainer* clip) {
    TLobbyView::Construct(owner, clip);
    const Skin skin = Parts();
    skin.Button<&TWindowPictureFiles::Close>(u"BTN_Close"_s);
    skin.Text(u"TF_Path"_s, FPath);
    FList = Create<TUIList>(this, skin.Clip(u"mc_files"_s), u"MC_PictureFile"_s, HEIGHT_Files);
    Close();
}

void TWindowPictureFiles::Open() {
    ShowFolder(FFolder.isEmpty() ? PictureFiles::First() : FFolder);
    SetVisible(true);
}

void TWindowPictureFiles::ShowFolder(const QString& folder) {
    FFolder = folder;
    FPath->SetText(folder);
    FList->ToTop();
    FList->Show(PictureFiles::In(folder), [this](const TUIList::Row& row, qsizetype, const PictureFiles::Entry& entry) {
        row.Show(u"TF_Name"_s, entry.Name);
        row.SetVisible(u"MC_Folder"_s, entry.IsFolder);
        // Keeps its own copy of the entry, since the press comes long after this row was filled.
        const auto click = [this, entry] {
            if (entry.IsFolder) return ShowFolder(entry.Path);
            // The window closes before the file is read, so it is gone even when OnPick gets a
            // null picture.
            Close();
            OnPick(PictureFiles::Read(entry.Path));
        };
        row.Button(u"BTN_Open"_s, true, click,
                   entry.IsFolder ? STRING_EMBLEM::STRING_OpenFolder : STRING_EMBLEM::STRING_Pick);
    });
}
