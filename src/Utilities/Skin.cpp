#include "Utilities/Skin.h"

#include "Platform/Display/Module.h"
#include "Utilities/TGameUtil.h"

// A screen that is being drafted gets the parts that its class doesn't have yet.
DisplayNode* Skin::Find(const QString& path, const char* kind) const {
    if (DisplayNode* part = FClip->Part(path).Get()) return part;
    const qsizetype name = path.lastIndexOf(u'/') + 1;
    auto* parent = name == 0 ? FClip : dynamic_cast<DisplayContainer*>(Find(path.first(name - 1), "clip"));
    return parent ? SModules->Missing(*parent, path.mid(name), QString::fromLatin1(kind)) : nullptr;
}

DisplayNode& Skin::FindButton(const QString& path, bool frames) const {
    DisplayNode* button = Find(path, frames ? "button" : "simple");
    if (!button) Fail(path, u"button"_s);
    if (auto* clip = dynamic_cast<TimelineClip*>(button)) TGameUtil::setButtonMode(clip, true);
    return *button;
}

void Skin::Fail(const QString& path, const QString& kind) const {
    const bool there = Has(path);
    throw Failure((there ? u"%1 in %2 is no %3"_s : u"No part %1 in %2 for a %3"_s)
                      .arg(path, FClip->Name().isEmpty() ? ClassName(*FClip) : FClip->Name(), kind));
}
