/*
 * A walkable scene on the same map as the traitors' attack, with a scene position of its own and
 * no enemies, packets or scores: whatever data comes with the entry is ignored.
 */
#pragma once

#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Processors/Game/Lobby/Common/Scenes/TWalkableScene.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_MODULES.h"

// The place where the traitors attack, for a feast without them. Nothing leads here yet.
class TProcessorCelebrate : public TWalkableScene {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters) {
        TWalkableScene::Construct(parent, parameters,
                                  {.Module = CONST_MODULES::MODULE_TraitorAttack,
                                   .Position = CONST_COMMON::SCENEPOSITION_Celebrate,
                                   .TellsWalks = true,
                                   .Width = CONST_COMMON::STAGE_Width});
    }

protected:
    void EnterScene(ByteBuffer&) override {}
    void MountPerform(ByteBuffer& arguments) override {
        // The attack's scene does this in EnterScene. Here that is empty, so the map has to be
        // chosen before the base mounts.
        SwitchScene(Configured(CONST_CONFIGVALUE::TraitorAttack_Mapid));
        TWalkableScene::MountPerform(arguments);
    }
};
