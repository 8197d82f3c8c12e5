#pragma once

class TUIHyperStringMarquee;

// Gives a banner its background, out of the module of common skins. Once for each banner, when the module is there: in
// the dispatch step of its screen.
class TUtilityUIMarquee {
public:
    TUtilityUIMarquee() = delete;
    static void ResourcesDispatch(TUIHyperStringMarquee* marquee);
};
