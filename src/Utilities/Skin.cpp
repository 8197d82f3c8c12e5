/*
 * Finds the parts of a clip by path for a screen, and throws when one isn't the kind that was
 * asked for. A part that the clip lacks is requested from the modules, which may supply one.
 */
#include "Utilities/Skin.h"

#include "Platform/Display/Module.h"

// A screen that is being drafted gets the parts that its class doesn't have yet.
DisplayNode* Skin::Find(const QString& path, const char* kind) const {
    if (DisplayNode* part = FClip->Part(path).Get()) return part;
    // "MC_Row/TF_Name" is split after its last slash: name is 7, the parent is "MC_Row" and the
    // part "TF_Name". Without a slash lastIndexOf gives -1, so name is 0 and the clip itself is
    // the parent.
    const qsizetype name = path.lastIndexOf(u'/') + 1;
    auto* parent = name == 0 ? FClip : dynamic_cast<DisplayContainer*>(Find(path.first(name - 1), "clip"));
    return parent ? SModules->Missing(*parent, path.mid(name), QString::fromLatin1(kind)) : nullptr;
}

TUIButton Skin::FindButton(const QString& path, const char* kind) const {
    TUIButton button = Find(path, kind);
    if (!dynamic_cast<TimelineClip*>(button.Get()) && !dynamic_cast<SimpleButton*>(button.Get()))
        Fail(path, u"button"_s);
    button.SetEnabled(true);
    return button;
}

void Skin::Fail(const QString& path, const QString& kind) const {
    const QString clip = FClip->Name().isEmpty() ? u"its clip"_s : FClip->Name();
    throw Failure((Has(path) ? u"%1: %2 in %3 is no %4"_s : u"%1: no part %2 in %3 for a %4"_s)
                      .arg(FScreen ? ClassName(*FScreen) : u"Skin"_s, path, clip, kind));
}
