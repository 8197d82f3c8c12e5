#pragma once

#include "Foundation/Resources/TResourceRepositoryBin.h"
#include "Foundation/Resources/TResourceRepositorySwf.h"
#include "Foundation/Resources/TResourceRepositoryTexture.h"

// Everything that the client gets from the content server, one repository for each folder:
//
//     SResourcesCore->TexturesLobby()->LoadPrimary(identifier, module);
//
// The launch parameters must be there before its first use.
class TResourcesCore {
    // Makes the repository of a folder, and gives it when it is called.
    template <class T> class Folder {
    public:
        Folder(TResourcesCore* core, Text name, const QString& path, quint32 priority)
            : FRepository(Create<T>(u"Resources/"_s + path + u'/', priority)) {
            core->FRepositories.append({name, FRepository});
        }
        T* operator()() const { return FRepository; }

    private:
        Ref<T> FRepository;
    };
    using Bin = Folder<TResourceRepositoryBin>;
    using Swf = Folder<TResourceRepositorySwf>;
    using Textures = Folder<TResourceRepositoryTexture>;

    struct TEntry {
        QString Name;
        Ref<TResourceRepository> Repository;
    };
    QList<TEntry> FRepositories; // in the order below, in which they are stepped

public:
    // With the name for the diagnostics, the folder, and the priority of its downloads: lower numbers go first.
    const Bin ResourceBin{this, u"ResourceBin", BinFolder(), 1};

    const Swf TexturesSwfVital{this, u"TexturesSwfVital", u"Swf/Vital"_s, 10};
    const Swf TexturesSwfCommon{this, u"TexturesSwfCommon", u"Swf/Common"_s, 11};
    const Swf TexturesSwfCreateChar{this, u"TexturesSwfCreateChar", u"Swf/CreateChar"_s, 12};
    const Swf TexturesSwfFont{this, u"TexturesSwfFont", u"Swf/Font"_s, 13};
    const Swf TexturesSwfChat{this, u"TexturesSwfChat", u"Swf/Chat"_s, 14};
    const Swf TexturesSwfLobby{this, u"TexturesSwfLobby", u"Swf/Lobby"_s, 15};
    const Swf TexturesSwfPlot{this, u"TexturesSwfPlot", u"Swf/Plot"_s, 16};
    const Swf TexturesSwfBattle{this, u"TexturesSwfBattle", u"Swf/Battle"_s, 17};
    const Swf TexturesSwfSkill{this, u"TexturesSwfSkill", u"Swf/Skill"_s, 18};

    const Textures TexturesVital{this, u"TexturesVital", u"Textures/Vital"_s, 5};
    const Textures TexturesPreview{this, u"TexturesPreview", u"Textures/Preview"_s, 19};
    const Textures TexturesLobby{this, u"TexturesLobby", u"Textures/Lobby"_s, 20};
    const Textures TexturesTryout{this, u"TexturesTryout", u"Textures/Tryout"_s, 21};
    const Textures TexturesNightPower{this, u"TexturesNightPower", u"Textures/NightPower"_s, 22};
    const Textures TexturesFollowBloodBound{this, u"TexturesFollowBloodBound", u"Textures/FollowBloodBound"_s, 23};
    const Textures TexturesLargeIcon{this, u"TexturesLargeIcon", u"Textures/LargeIcon"_s, 24};
    const Textures TexturesInventory{this, u"TexturesInventory", u"Textures/Inventory"_s, 26};
    const Textures TexturesBackgroundIcon{this, u"TexturesBackgroundIcon", u"Textures/BackgroundIcon"_s, 28};
    const Textures TexturesMiddlePic{this, u"TexturesMiddlePic", u"Textures/MiddlePicture"_s, 32};
    const Textures TexturesBuffIcon{this, u"TexturesBuffIcon", u"Textures/BuffIcon"_s, 34};
    const Textures TexturesHeadIcon{this, u"TexturesHeadIcon", u"Textures/HeadIcon"_s, 36};
    const Textures TexturesSkillIcon{this, u"TexturesSkillIcon", u"Textures/SkillPicture"_s, 38};
    const Textures TexturesDailytaskPicture{this, u"TexturesDailytaskPicture", u"Textures/DailytaskPicture"_s, 40};
    const Textures TexturesPet{this, u"TexturesPet", u"Textures/PetPicture"_s, 42};
    const Textures TexturesSmallIcon{this, u"TexturesSmallIcon", u"Textures/SmallIcon"_s, 44};
    const Textures TexturesModel{this, u"TexturesModel", u"Textures/Model"_s, 46};
    const Textures TexturesUserTitle{this, u"TexturesUserTitle", u"Textures/UserTitle"_s, 48};
    const Textures TexturesFettersSmall{this, u"TexturesFettersSmall", u"Textures/FettersSmall"_s, 49};
    const Textures TexturesFettersBig{this, u"TexturesFettersBig", u"Textures/FettersBig"_s, 50};
    const Textures TexturesAwaken{this, u"TexturesAwaken", u"Textures/Awaken"_s, 51};
    const Textures TexturesLostsacred{this, u"TexturesLostsacred", u"Textures/Lostsacred"_s, 52};
    const Textures TexturesWing{this, u"TexturesWing", u"Textures/Wings"_s, 53};
    const Textures TexturesBadge{this, u"TexturesBadge", u"Textures/Badge"_s, 54};
    const Textures TexturesSpecialJade{this, u"TexturesSpecialJade", u"Textures/SpecialStone"_s, 55};
    const Textures TexturesRune{this, u"TexturesRune", u"Textures/Rune"_s, 56};
    const Textures TexturesEmblem{this, u"TexturesEmblem", u"Textures/Emblem"_s, 57};
    const Textures TexturesDafuben{this, u"TexturesDafuben", u"Textures/Dafuben"_s, 58};

    Ptr<TResourceRepository> GetRepositoryByName(const QString& name) const;

    void Update(); // once a frame, and between frames

    // What is still to come. Screens wait for the primary loads.
    qint32 PrimaryCount() const;
    bool LoadingPrimary() const;
    bool LoadingSecondary() const;
    bool Loading() const { return LoadingPrimary() || LoadingSecondary(); }

    // For a screen that closes: releases the textures that were loaded for its module.
    void PerformAutoReleaseResources(quint32 module);
    std::function<void()> OnGarbageCollector; // after each release

private:
    static QString BinFolder();
};

inline constexpr Single<TResourcesCore> SResourcesCore;
