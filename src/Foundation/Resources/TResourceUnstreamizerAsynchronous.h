#pragma once

#include "Foundation/Resources/TResourceUnstreamizer.h"

// Decodes in passes, so that a long file is spread over frames.
class TResourceUnstreamizerAsynchronous : public TResourceUnstreamizer {
public:
    bool Unstreamizing() const override { return FUnstreamizationState != UNSTREAMIZATIONSTATE_Idle; }
    // One pass: state after state, up to one that has more to do in the next pass.
    void Process() override;

protected:
    enum : qint32 {
        UNSTREAMIZATIONSTATE_Idle = 0,
        UNSTREAMIZATIONSTATE_First = 1, // the others follow
    };
    // Does what a state is for and gives the next one: itself, when it goes on in the next pass; idle, when the
    // resource is complete.
    virtual qint32 StatePerform(qint32 state, ByteBuffer& stream, TResource& resource) = 0;

private:
    void UnstreamizationPerform(ByteBuffer& stream, TResource& resource, void*) final;

    qint32 FUnstreamizationState = UNSTREAMIZATIONSTATE_Idle;
    ByteBuffer* FStream = nullptr;
    TResource* FDestination = nullptr;
};
