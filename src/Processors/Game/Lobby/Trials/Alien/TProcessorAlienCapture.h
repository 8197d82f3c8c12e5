#pragma once

#include "Components/Standard/TUIPanel.h"
#include "Processors/Game/Lobby/Trials/Alien/TAlienData.h"

// The map of a level with its aliens. One that was beaten today can't be clicked.
class TProcessorAlienCapture : public TUIPanel {
public:
    static constexpr int CAPACITY_Aliens = 3;

    std::function<void(qint32 alien)> ClickFun;

    void Construct(TUIComponent* window, DisplayContainer* clip);
    void SetCaptureIndex(qint32 map); // from 1
    void setAlienCatureInfo(const QList<const TAlien*>& aliens);

private:
    void AlienOnClick(const Event& event);

    QList<quint32> FIdentifiers;
};
