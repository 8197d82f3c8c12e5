#pragma once

#include "Logics/DatebaseVO/VO/DungeonRows.h"
#include "Logics/Taboo/TabooDataCell.h"

#include <array>

class THero;

// A stage of the taboo tower that the server has told of.
class GuanQiaCell : public Object {
public:
    quint32 CurCustomed = 0;      // the stage, TTabooBattle
    quint32 CurBeginCustomed = 0; // its NextMode
    qint32 CurStage = 0;          // its SStage
    quint32 ScreenId = 0;         // its Location
    bool IsGetRewards = false;    // the reward was taken
    quint32 modeId = 0;
};

// The bag of forbidden skills, and the tower in which they are won.
class TabooData {
public:
    using TCells = QList<Ref<TabooDataCell>>;

    // The bag has a list for each type of item, 1 to 3, with one cell for each item. An item of no such type is
    // ignored.
    void AddBackPackageById(quint32 identifier, qint32 count = 1); // the new count. 0 removes a cell that is there.
    void DeleteBackPackageById(quint32 identifier);                // one less, then away
    qint32 GetCountById(quint32 identifier) const;
    bool GetBooleanToBagById(qint32 group, qint32 index) const; // type 1 only, like the next
    qint32 GetJinShuCountById(quint32 identifier) const;
    // Copies to be shown, which last until the next are made. The first splits them by the size of a stack.
    const TCells& GetVectorByType(qint32 type);
    void CopyVector(const TCells& cells);
    const TCells& BackPackageVecCopy() const { return FBackPackageVecCopy; }

    // What the hero has learned of that kind: copies, one for each time.
    static TCells GetTabooDataCellVector(const THero& hero, qint32 subType, qint32 quality);
    static quint32 GetAllValueByType(qint32 group); // what its seven steps are worth together

    // The stage of the tower that the player stands at; 0: none. Its scene and number follow from it.
    quint32 CurGuanQia() const { return FCurGuanQia; }
    void SetCurGuanQia(quint32 stage);
    qint32 CurSceneIdentifier() const { return FCurSceneIdentifier; }
    qint32 CurStage() const { return FCurStage; }
    qint32 CurSceneCode = 0; // the last digit of the scene
    qint32 ChallengeSurplusCount = 0;
    bool CheckStatus() const { return ChallengeSurplusCount > 0; }

    void AddGuanQiaVec(quint32 stage, bool isGetRewards); // adds it, or updates it
    const QList<Ref<GuanQiaCell>>& GuanQiaVec() const { return FGuanQiaVec; }
    Ptr<GuanQiaCell> GetGuanQiaCellByConfig(const TTabooBattle& stage) const;

private:
    template <class Self> static auto ListOf(Self& self, quint32 identifier) -> decltype(&self.FBag[0]);

    std::array<TCells, 3> FBag;
    TCells FBackPackageVecCopy;
    quint32 FCurGuanQia = 0;
    qint32 FCurSceneIdentifier = 0, FCurStage = 0;
    QList<Ref<GuanQiaCell>> FGuanQiaVec;
};
