#pragma once

#include "Platform/Display/ModuleFile.h"
#include "Platform/Display/Node.h"
#include "Platform/Session.h"

class DisplayContainer;
class VectorPicture;
struct Timeline;

// One packed module of the interface. It exports classes by name and makes instances of them: display trees whose
// clips stand still. Drawings and timelines are shared by all instances.
class Module : public Object {
public:
    static constexpr Text Suffix = u".module";

    void Construct(const QByteArray& packed); // throws what is wrong with it
    static QByteArray Pack(const ModuleFile& file);

    bool Exports(const QString& name) const { return FClasses.contains(name); }
    // A clip, a simple button, or a bitmap with the exported picture. None for a name that is not exported.
    Ref<DisplayNode> Make(const QString& name);

    Module();
    ~Module() override;

private:
    Ref<DisplayNode> MakePart(const ModulePart& part);
    Ref<DisplayNode> MakeClip(const ModulePart& part);
    Ref<DisplayNode> MakeButton(const ModulePart& part);
    Ref<DisplayNode> MakeText(const ModulePart& part);
    Ref<const Timeline> TimelineOf(const ModulePart& part);

    ModuleFile FFile;
    QHash<QString, const ModulePart*> FClasses;
    std::vector<Ref<VectorPicture>> FPictures;
    QHash<const ModulePart*, Ref<const Timeline>> FTimelines;
};

// The exported classes of all modules that were loaded in this run of the client. Names are unique over all modules.
class ModuleLibrary {
public:
    void Add(Ref<Module> module) { FModules.push_back(std::move(module)); }
    bool Exports(const QString& name) const;
    Ref<DisplayNode> Make(const QString& name); // none for an unknown name

    // For whoever binds the parts of a class: `parent` lacks this one. None, unless `content/draft` runs the screen to
    // learn what it needs: then unknown classes are empty clips, and a part is made here as it is asked for. The kind
    // is `clip`, `button` (with frames), `simple` (a simple button), `text` or `input`.
    DisplayNode* Missing(DisplayContainer& parent, const QString& name, const QString& kind);

private:
    const QString FDrafts = qEnvironmentVariable("CONTENT_DRAFTS"); // the file that takes down what is missing
    std::vector<Ref<Module>> FModules;
    QHash<const DisplayNode*, QString> FDrafted; // the paths of nodes made while drafting
};
inline constexpr Single<ModuleLibrary> SModules;
