/*
 * Follows textures through a repository from the request over download and decoding to their
 * release. Loader puts a FakeAdapter in place of each real download and keeps it in SDownloads,
 * and a test finishes or fails it by hand. The bytes it passes on tell Decoder how to behave.
 * Step() has to run between a request and its download, because a request only waits in a queue at
 * first.
 */
#include "Foundation/Resources/TResourceRepositoryTexture.h"

#include "FakeAdapter.h"
#include "Foundation/LoaderQueue/TLoaderProgress.h"
#include "Game.h"
#include "Logics/Agent/TParametersCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_MODULES.h"

using namespace CONST_MODULES;

namespace {
// Shared by the loaders and the tests, in the order in which the downloads began.
struct TDownloads {
    QList<Ref<FakeAdapter>> All;
};
constexpr Single<TDownloads> SDownloads;

// The files say how they decode: "slow" ones need another frame.
class Decoder : public TResourceUnstreamizer {
public:
    bool Unstreamizing() const override { return FSteps > 0; }
    void Process() override {
        // FResource is used only while steps are left, so the resource has to live until the count
        // reaches 0.
        if (FSteps > 0 && --FSteps == 0) ResourceNotifyUnstreamized(FResource);
    }

protected:
    // Empty or unknown bytes return without a report and without steps left. The repository has to
    // see from that alone that nothing will come.
    void UnstreamizationPerform(ByteBuffer& stream, TResource& resource, void*) override {
        const QByteArray bytes = stream.ReadBytes(stream.Length());
        if (bytes == "broken") throw EndOfData();
        if (bytes == "good") ResourceNotifyUnstreamized(&resource);
        if (bytes != "slow") return;
        FResource = &resource;
        FSteps = 2; // the first follows at once
    }

private:
    TResource* FResource = nullptr;
    int FSteps = 0;
};

class Loader : public TResourceLoaderOf<TTexture, Decoder> {
    Ref<ILoaderAdapter> ConstructLoaderAdapter(const QString& url) override {
        SDownloads->All.append(Create<FakeAdapter>(Priority(), url));
        return SDownloads->All.last();
    }
};

class Repository : public TResourceRepositoryTexture {
    void ConstructLoaders() override { ConstructLoadersOf<Loader>(u".TexClient"_s); }
};

struct TResourceRepositoryTest : Game {
    // Once it returns, a request that has found a free loader has its adapter at the end of
    // Downloads().
    void Step() {
        Textures->Process();
        Clock::Advance(10); // the queue sorts
        Textures->Process();
    }
    QList<Ref<FakeAdapter>>& Downloads() { return SDownloads->All; }
    // The identifier must be new to the repository. Otherwise no download begins, and last() would
    // complete an older one.
    void Load(quint32 identifier, quint32 module = 0) {
        Textures->LoadPrimary(identifier, module);
        Step();
        Downloads().last()->TransferCompleted("good");
    }
    void UseModels() { Textures = Create<Repository>(u"Resources/Textures/Model/"_s, 46); }

    Ref<Repository> Textures = Create<Repository>(u"Resources/Textures/Lobby/"_s, 20);
};

TEST_F(TResourceRepositoryTest, DownloadsEachResourceOnce) {
    Textures->LoadSecondary(7);
    // Number 7 is already on its way as a secondary resource and stays one, and identifier 0 asks
    // for nothing, so no primary request is open yet.
    Textures->LoadPrimary(7);
    Textures->LoadPrimary(0);
    EXPECT_FALSE(Textures->LoadingPrimary());
    Textures->LoadPrimary(8);
    Textures->LoadPrimary(8);
    Textures->LoadPrimary(9);
    EXPECT_EQ(Textures->PrimaryCount(), 2);
    Step();
    // Three textures are wanted but two downloads run: 8 as primary with the repository's own
    // priority 20, and 7 as secondary with 120. Number 9 waits until 8 is through.
    ASSERT_EQ(Downloads().size(), 2);
    EXPECT_EQ(Downloads()[0]->Priority(), 20u);
    EXPECT_EQ(Downloads()[1]->Priority(), 120u);

    Downloads()[0]->TransferCompleted("slow"); // decoding begins at once, and ends on a later frame
    // A texture that is still being decoded counts as loading, or a screen would go on without it.
    EXPECT_EQ(Textures->PrimaryCount(), 2);
    EXPECT_FALSE(Textures->GetTextureByIdentifier(8));
    Textures->Process();
    EXPECT_TRUE(Textures->GetTextureByIdentifier(8));
    EXPECT_FALSE(Textures->GetAnimationSequenceByIdentifiers(8, 0));
    ASSERT_EQ(Downloads().size(), 3);
    EXPECT_TRUE(Downloads()[0]->IsAnalyticed());
    EXPECT_EQ(SLoaderProgress->Count(), 2u);

    // Number 8 is there already, so only 9 counts as primary. The known identifiers include those
    // still loading.
    Textures->LoadPrimary(8);
    EXPECT_EQ(Textures->PrimaryCount(), 1);
    EXPECT_EQ(Textures->KnownIdentifiers(), (QList<quint32>{7, 8, 9}));
}

TEST_F(TResourceRepositoryTest, AddressesHaveTheVersionOfTheFile) {
    // The name is the identifier in eight hexadecimal digits: 2000 is 7D0.
    const QString path = u"Resources/Textures/Lobby/000007D0.TexClient"_s;
    struct {
        QString Root, Version, Wanted;
        // The version listed for a file goes before the general one: 5 replaces 12. An empty entry
        // leaves the part out, and a file without an entry gets the general 12.
        TParametersCore::TTexts Versions;
    } const cases[] = {
        {u"http://c/"_s, u"12"_s, u"http://c/5/"_s + path, {{path, u"5"_s}}},
        {u"http://c/"_s, u"12"_s, u"http://c/"_s + path, {{path, u""_s}}},
        {u"http://c/"_s, u"12"_s, u"http://c/12/"_s + path, {{u"other"_s, u"5"_s}}},
        {u""_s, u"0"_s, path, {}},
    };
    for (const auto& [root, version, wanted, versions] : cases) {
        SParametersCore->CoerceProperties({{u"cdnRoot"_s, root}, {u"version"_s, version}});
        SParametersCore->CoerceResourceConfig(versions, {});
        // Each case needs a new repository, because this one would know 2000 already and not
        // download it again.
        Textures = Create<Repository>(u"Resources/Textures/Lobby/"_s, 20);
        Load(2000);
        EXPECT_EQ(Downloads().last()->Url(), wanted);
    }
}

// Screens ask for what they lack on every frame, and wait until nothing loads.
TEST_F(TResourceRepositoryTest, GivesUpWhatCantBeHadAndTriesAgainAfterAPause) {
    const std::function<void(FakeAdapter&)> faults[] = {
        [](FakeAdapter& download) { download.GiveUp(u"404"_s); },
        [](FakeAdapter& download) { download.TransferCompleted(""); },
        [](FakeAdapter& download) { download.TransferCompleted("broken"); },
        [](FakeAdapter& download) { download.TransferCompleted("nothing inside"); },
    };
    // Of the four faults only "broken" throws while decoding, and it meets identifier 3.
    ExpectError(u"Resources/Textures/Lobby/00000003.TexClient: End of data"_s);
    for (quint32 identifier = 1; const auto& fault : faults) {
        SCOPED_TRACE(identifier);
        Textures->LoadPrimary(identifier++);
        // The identifier has moved on by now, so the first pass loads 1 and 102. The second
        // texture waits behind the failing one and shows that a failure frees the loader.
        Textures->LoadPrimary(100 + identifier);
        Step();
        fault(*Downloads().last());
        EXPECT_EQ(Textures->PrimaryCount(), 1);
        Step();
        Downloads().last()->TransferCompleted("good");
        EXPECT_TRUE(Textures->GetTextureByIdentifier(100 + identifier));
        EXPECT_FALSE(Textures->LoadingPrimary());
        SLoaderProgress->Clear();
        EXPECT_EQ(SLoaderProgress->Count(), 0u);
    }

    // The pause doubles with the second failure. A request is refused one second before its end
    // and accepted at the end; the few times 10 ms added by Step() fit into that second.
    for (const qint64 pause : {30'000, 60'000}) {
        Clock::Advance(pause - 1'000);
        Textures->LoadSecondary(1);
        EXPECT_FALSE(Textures->Loading());
        Clock::Advance(1'000);
        Textures->LoadSecondary(1);
        EXPECT_TRUE(Textures->LoadingSecondary());
        Step();
        Downloads().last()->GiveUp();
    }
    Clock::Advance(3'000); // the player opens the window again
    // A primary request gets through after 3 seconds, long before a secondary one would have been
    // accepted.
    Textures->LoadPrimary(1);
    EXPECT_TRUE(Textures->LoadingPrimary());
}

TEST_F(TResourceRepositoryTest, WhatIsForgottenOnItsWayIsNotLoadedTwice) {
    Textures->LoadPrimary(5, MODULE_Arena);
    Step();
    const auto again = [this] {
        // Makes the repository forget the identifier but doesn't stop the download. The next
        // request has to pick up the running one, which is why a single download is counted at the
        // end.
        Textures->DeleteLoadingByIdentifier(5);
        EXPECT_TRUE(Textures->KnownIdentifiers().isEmpty());
        Textures->LoadPrimary(5);
        Step();
    };
    again();
    Downloads()[0]->TransferCompleted("slow");
    // Forgotten this time in the middle of decoding, which goes on and serves the request made
    // after it.
    Textures->DeleteLoadingByIdentifier(5);
    EXPECT_EQ(Textures->PrimaryCount(), 0); // nobody waits for it now
    Textures->LoadPrimary(5);
    Textures->Process();
    const auto texture = Textures->GetTextureByIdentifier(5);
    EXPECT_TRUE(texture);
    // Even the finished texture is forgotten here, and comes back as the same object.
    again();
    EXPECT_EQ(Textures->GetTextureByIdentifier(5), texture);
    EXPECT_EQ(Downloads().size(), 1);
}

TEST_F(TResourceRepositoryTest, AModulesTexturesGoWhenItClosesAndMemoryIsShort) {
    bool critical = false;
    STextureRelease->MemoryCritical = [&] { return critical; };
    Load(1, MODULE_Arena);
    Load(2, MODULE_Arena);
    Textures->LoadPrimary(2, MODULE_Heros); // shared from here on
    Load(3, MODULE_Heros);
    Textures->LoadPrimary(3, MODULE_Arena); // which owns others already: it isn't added
    Load(4);
    Textures->LoadSecondary(5, MODULE_Arena); // doesn't come
    Step();
    const auto left = [this] { return Textures->KnownIdentifiers(); };

    Textures->PerformAutoReleaseResource(MODULE_Arena);
    EXPECT_EQ(left(), (QList<quint32>{1, 2, 3, 4, 5}));
    critical = true;
    // Takes 1 and also 5, which is still loading. Number 2 is shared, 3 belongs to MODULE_Heros
    // and 4 to no module, so these three stay.
    Textures->PerformAutoReleaseResource(MODULE_Arena);
    EXPECT_EQ(left(), (QList<quint32>{2, 3, 4}));
    EXPECT_FALSE(Textures->GetTextureByIdentifier(1));
    // Only 3 goes: 2 remains shared although both its modules have closed.
    Textures->PerformAutoReleaseResource(MODULE_Heros);
    EXPECT_EQ(left(), (QList<quint32>{2, 4}));
    // A released texture can be requested again and is downloaded anew.
    Load(1);
    EXPECT_TRUE(Textures->GetTextureByIdentifier(1));
}

TEST_F(TResourceRepositoryTest, ModelsGoUnlessAHeroWearsThem) {
    UseModels();
    // Models don't wait for memory to run short: 1 goes even so, since its hero isn't mounted.
    STextureRelease->MemoryCritical = [] { return false; };
    TCharacter& player = *SLogicsCore->Character();
    const Ref<THero> reserve = Create<THero>(1u), hero = Create<THero>(2u);
    reserve->ModelID = 1;
    hero->ModelID = 2;
    hero->Mounted = true;
    player.Heros.Add(reserve);
    player.Heros.Add(hero);
    const auto left = [this] { return Textures->KnownIdentifiers(); };

    Load(1, MODULE_Arena);
    Load(2, MODULE_Arena);
    Textures->PerformAutoReleaseResource(MODULE_Arena);
    EXPECT_EQ(left(), QList<quint32>{2});
    hero->Mounted = false;
    Textures->PerformAutoReleaseResource(MODULE_Arena);
    EXPECT_TRUE(left().isEmpty());

    // The current module decides: with MODULE_FightPet the models of the closing battle stay, with
    // MODULE_Arena they go. Number 3 even stays when the battle closes a second time.
    player.CurModuleID = MODULE_FightPet;
    Load(3, MODULE_Battle);
    Textures->PerformAutoReleaseResource(MODULE_Battle); // back to a screen that goes on showing them
    player.CurModuleID = MODULE_Arena;
    Load(4, MODULE_Battle);
    Textures->PerformAutoReleaseResource(MODULE_Battle);
    EXPECT_EQ(left(), QList<quint32>{3});
}
} // namespace
