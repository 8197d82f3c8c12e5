#pragma once

#include "Logics/Battle/model/TBattleInfo.h"
#include "Platform/Display/BitmapNode.h"
#include "Platform/Display/TimelineClip.h"
#include "Platform/Http.h"

// The emblems of both sides, each in a badge with a ring that moves. Some players have pictures of their own, which the
// site keeps.
class TBattleEmblems : public Object {
public:
    void Construct(DisplayContainer* screen); // once the battle's module is there
    void CheckEmblemInfo(const TBattleInfo& report);
    void Update(); // once a frame
    void Clear();

private:
    struct TBadge {
        TimelineClip* Clip = nullptr;
        BitmapNode *Icon = nullptr, *Ring = nullptr;
        quint32 RingId = 0; // a texture
        Http::Handle Request = 0;
    };
    void Show(TBadge& badge, const TGroupRoleInfo& side, const QString& query);
    void LoadEmblemIcon(TBadge& badge, const QString& user, quint32 emblem, const QString& query);

    std::array<TBadge, 2> FBadges;
    QHash<QString, Ref<Picture>> FCacheList; // players' own, by their addresses
};
