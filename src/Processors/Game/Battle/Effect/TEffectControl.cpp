#include "Processors/Game/Battle/Effect/TEffectControl.h"

#include "Platform/Display/Node.h"

// The engine is not there yet: nothing is shown, and what waits for an end goes on.
void TEffectControl::ShowEffect(DisplayContainer*, quint32, TEffectSetup) {}
void TEffectControl::RemoveEffect(DisplayContainer*, quint32) {}
void TEffectControl::RemoveContainerEffect(DisplayContainer*) {}
void TEffectControl::RemoveAllEffect() {}
bool TEffectControl::HasEffectOf(const Battle::TRole*) { return false; }
void TEffectControl::ShowPublicEffect(DisplayContainer*, quint32, double, double, std::function<void()> onEnd) {
    if (onEnd) onEnd();
}
void TEffectControl::RemovePublicEffect(DisplayContainer*, quint32) {}
void TEffectControl::RemoveContainerPublicEffect(DisplayContainer*) {}
void TEffectControl::ShowSpecialChainEffect(TBattleStage*, quint32, const Value&, const Battle::TRoles&,
                                            const TTargetInfos&, Battle::TTextFunction) {}
void TEffectControl::RemoveAllSpecialChainEffect() {}
void TEffectControl::ShowMoveEffect(DisplayNode* node, double, double, double,
                                    std::function<void(DisplayNode*)> onEnd) {
    if (onEnd) onEnd(node);
}
void TEffectControl::ShowUIEffect(DisplayContainer*, quint32, qint32, const QString&, std::function<void()> onEnd) {
    if (onEnd) onEnd();
}
void TEffectControl::MakeCritical(TProcessor*) {}
void TEffectControl::UpdataRoleEffect() {}
void TEffectControl::UpdataPublicEffect() {}
void TEffectControl::UpdataSpecialChainEffect() {}
qint32 TEffectControl::EffectCount() { return 0; }
