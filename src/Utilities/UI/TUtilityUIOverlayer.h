#pragma once

class TOverlayer;

// Gives a tooltip its panel and the line between its sections, out of the module of common skins. Once for each
// tooltip, when the module is there: in the dispatch step of its screen.
class TUtilityUIOverlayer {
public:
    TUtilityUIOverlayer() = delete;
    static void ResourcesDispatch(TOverlayer* tooltip);
};
