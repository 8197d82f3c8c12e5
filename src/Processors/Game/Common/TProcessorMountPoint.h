#pragma once

#include "Processors/TProcessorGame.h"

// A layer: what is made on it shows, hides and moves with it.
class TProcessorMountPoint : public TProcessorGame {};
