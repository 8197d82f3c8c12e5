#pragma once

#include "Logics/Organization/TBaseOrganization.h"
#include "Logics/TLogicsCore.h"
#include "Logics/TopOrganization/TTopOrganizationData.h"
#include "Processors/Game/Windows/TUIBaseWindow.h"
#include "Resources/Constants/CONST_TOPORGANIZATION.h"
#include "Resources/Strings/STRING_TOPORGANIZATION.h"
#include "Utilities/Skin.h"

// A screen of the guilds' tournament. UpdateUI shows what the model has; for everything else it turns to the window.
class TTournamentScreen : public TUIBaseWindow {
public:
    std::function<void(TTournamentScreen&)> OnClose;
    std::function<void()> OnReturnMainUI;
    std::function<void(const QString& text)> OnEffectText;
    std::function<void(const QString& question, std::function<void()> agreed)> OnAsk;

    void Open() { // with what it has to show
        SetVisible(true);
        UpdateUI();
    }

protected:
    static TTopOrganizationData& Data() { return *SLogicsCore->TopOrganizationData(); }
    static TBaseOrganization& Guild() { return *SLogicsCore->Organization(); }

    void ButtonOnClose() { OnClose(*this); }
    void ButtonOnReturn() { OnReturnMainUI(); }
};
