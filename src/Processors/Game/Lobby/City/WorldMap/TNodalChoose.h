#pragma once

#include "Components/Standard/TUIPage.h"
#include "Components/Standard/TUITab.h"
#include "Processors/Game/Lobby/City/Campaign/TNodalWindow.h"

struct TBlockPoint;

// The missions of a city. The player enters one, or has those that he has passed swept.
class TNodalChoose : public TNodalWindow {
public:
    static constexpr qint32 ROWS = 6;

    void Construct(TProcessorLobbyModule* plate);

    void SetCityID(quint32 city, quint32 current, quint32 target); // shows it, with the target chosen
    void HideScene() { SetVisible(false); }
    std::function<void(quint32 mission, quint32 city)> OpenAutoInfo; // prepares a sweep

    quint32 CityID() const { return FCity; }
    quint32 MissionID() const { return FMission; }

protected:
    void SkinDispatch(const Skin& skin) override;

private:
    void ShowPage();
    void ShowMission();
    void RowOnSwitch(qint32 row);
    void ButtonOnEnter();
    void ButtonOnAuto();

    quint32 FCity = 0, FCurrent = 0, FMission = 0;
    QList<quint32> FMissions;
    Ref<TUIPage> FPage;
    Ref<TUITab> FRows;
    Ptr<TextField> FTitle, FName, FDescription, FLevel, FEnemies;
    TUIButton FAuto;
};
