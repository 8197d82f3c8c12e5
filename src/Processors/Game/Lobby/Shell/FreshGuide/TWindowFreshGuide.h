#pragma once

#include "Components/Standard/TUIImage.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindow.h"
#include "Utilities/Skin.h"

// A dialog of the guide in the middle of the stage, with a large picture.
class TWindowFreshGuide : public TProcessorLobbyWindow {
public:
    std::function<void(TWindowFreshGuide*)> OnClickBtn; // it was answered

    static void RequestLooks(); // the module of the dialogs and the arrows

protected:
    void Construct(TUIComponent* parent, const QString& looks, quint32 picture);
    void ResourcesPerform_UIRequest() override;
    void ResourcesPerform_UIDispatch() override;
    virtual void SkinDispatch(const Skin& skin) = 0;
    void Answered();

private:
    QString FLooks;
    quint32 FPictureID = 0;
    Ref<DisplayContainer> FClip;
};

// Greets a new player.
class TWindowWelcome : public TWindowFreshGuide {
public:
    void Construct(TUIComponent* parent);
    DisplayNode* StartButton() const { return FStart.Get(); }

protected:
    void SkinDispatch(const Skin& skin) override;

private:
    void ButtonOnStart();

    TUIButton FStart;
};
