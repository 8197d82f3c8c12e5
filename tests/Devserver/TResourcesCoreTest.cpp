/*
 * Runs the client's downloads against a web server inside the test, with files from a temporary
 * folder, and then reads what has arrived as modules, tables, textures or XML. The fixture points
 * the client's cdnRoot at that server and writes files below version 3. LoadPrimary and
 * LoadSecondary only queue; the transfer needs repeated calls of Update, which LoadAll makes until
 * nothing is loading. Tests therefore write files and set up faults before they load.
 */
#include "Foundation/Resources/TResourcesCore.h"

#include "Content/Folder.h"
#include "Foundation/Resources/TResourceRepositoryXml.h"
#include "Game.h"
#include "Logging/TLogger.h"
#include "Logics/Agent/TParametersCore.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Platform/Display/Module.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "content/Build.h"
#include "devserver/ContentPages.h"

#include <QDir>
#include <QElapsedTimer>
#include <QTemporaryDir>

namespace {
// The smallest module that can be recognised: one class with the given name. SModules exports that
// name once the module has been loaded.
QByteArray ModuleWith(const QString& name) {
    ModuleFile file;
    file.Classes.resize(1);
    file.Classes[0].Name = name;
    return Module::Pack(file);
}

// The client's downloads against the content server.
struct TResourcesCoreTest : Game {
    TResourcesCoreTest() {
        Start({{u"version"_s, u"3"_s}});
        Write(u"Swf/Lobby/00000005.module"_s, ModuleWith(u"MC_Mail"_s));
        Write(u"Swf/Lobby/00000006.module"_s, ModuleWith(u"MC_Chat"_s));
    }
    void Start(TParametersCore::TTexts parameters) {
        parameters[u"cdnRoot"_s] = Web.Address() + ContentPages::Root;
        SParametersCore->CoerceProperties(parameters);
    }
    void Write(const QString& path, const QByteArray& bytes) const {
        // Paths are relative to the resources of version 3, the version that the constructor sets.
        // A failed assertion leaves only this function; the test goes on, but is marked as failed.
        QFile file(Folder.filePath(u"3/Resources/"_s + path));
        QDir().mkpath(QFileInfo(file).path());
        ASSERT_TRUE(file.open(QIODevice::WriteOnly) && file.write(bytes) == bytes.size());
    }
    // The client's time runs fast, so that it soon asks a silent server again; but not in leaps, when this process was
    // held up.
    template <class T, class F> bool LoadAll(T& from, F step) {
        const qint64 start = Clock::Now();
        QElapsedTimer timer;
        timer.start();
        return WaitUntil([&] {
            // The clock follows real time 25 times as fast, but a turn adds 500 at most. After a
            // pause of 100 ms it is 2500 behind and catches up over several turns.
            Clock::Advance(std::min<qint64>(start + 25 * timer.elapsed() - Clock::Now(), 500));
            (from.*step)();
            return !from.Loading();
        });
    }
    bool LoadAll() { return LoadAll(*SResourcesCore, &TResourcesCore::Update); }

    QTemporaryDir Folder;
    WebServer Web;
    // Declared last because it uses the server and the folder; members are destroyed in reverse
    // order, so it also goes first.
    ContentPages Content{Web, Folder.path()};
};

TEST_F(TResourcesCoreTest, GetsModulesThroughAllFaultsThatPass) {
    // The plus turns the enumerators into plain integers, so that the list has one type together
    // with 503. Each fault gets a module of its own, which no earlier round can have loaded.
    for (quint32 identifier = 0; const qint32 fault : {+WebServer::HalfABody, +WebServer::Silence, 503}) {
        SCOPED_TRACE(fault);
        const QString name = u"MC_%1"_s.arg(++identifier);
        Write(u"Swf/Lobby/0000000%1.module"_s.arg(identifier), ModuleWith(name));
        Web.Misbehave(ContentPages::Root + u"3/Resources/Swf/Lobby/"_s, fault);
        SResourcesCore->TexturesSwfLobby()->LoadPrimary(identifier);
        EXPECT_TRUE(SResourcesCore->LoadingPrimary());
        EXPECT_TRUE(LoadAll());
        EXPECT_TRUE(SModules->Exports(name));
    }
}

TEST_F(TResourcesCoreTest, GoesOnWithoutWhatIsMissing) {
    Write(u"Swf/Lobby/00000007.module"_s, "no module");
    ExpectError(u"Resources/Swf/Lobby/00000007.module"_s);
    // 4 does not exist and 7 is no module. The good one comes last, so it only arrives if neither
    // failure stops the queue.
    for (const quint32 identifier : {4, 7, 5}) SResourcesCore->TexturesSwfLobby()->LoadPrimary(identifier);
    EXPECT_EQ(SResourcesCore->PrimaryCount(), 3);
    EXPECT_TRUE(LoadAll());
    EXPECT_TRUE(SModules->Exports(u"MC_Mail"_s));

    SParametersCore->SetCdnRoot({}); // nothing can be loaded from there
    SResourcesCore->TexturesSwfLobby()->LoadPrimary(6);
    EXPECT_TRUE(LoadAll());
    EXPECT_FALSE(SModules->Exports(u"MC_Chat"_s));
}

TEST_F(TResourcesCoreTest, EveryFolderHasItsRepository) {
    Start({{u"isCombin"_s, u"1"_s}});
    EXPECT_EQ(SResourcesCore->ResourceBin()->InstanceType(), u"Resources/Bin/CombinServer/"_s);
    EXPECT_EQ(SResourcesCore->GetRepositoryByName(u"TexturesPet"_s), SResourcesCore->TexturesPet());
    EXPECT_FALSE(SResourcesCore->GetRepositoryByName(u"TexturesXml"_s));

    int collected = 0;
    SResourcesCore->OnGarbageCollector = [&] { ++collected; };
    // Module 0 is refused before the callback runs, hence the count of 0 after it.
    EXPECT_THROW(SResourcesCore->PerformAutoReleaseResources(0), Failure);
    EXPECT_EQ(collected, 0);
    SResourcesCore->PerformAutoReleaseResources(CONST_MODULES::MODULE_Arena);
    EXPECT_EQ(collected, 1);
}

TEST_F(TResourcesCoreTest, TheGameMayBeReloadedDuringADownload) {
    SResourcesCore->TexturesSwfLobby()->LoadPrimary(5);
    SResourcesCore->TexturesLobby()->LoadSecondary(5);
    SResourcesCore->Update();
    Clock::Advance(10);
    // One is primary and one secondary, and both are under way when the test ends. Tearing down
    // the fixture has to cope with unfinished downloads.
    EXPECT_EQ(SLogger->State().Loading, 2u);
}

TEST_F(TResourcesCoreTest, TexturesAndTablesAreWhatTheContentToolWrote) {
    // The word class is needed, since the fixture's member of the same name hides the type.
    const class Folder sources;
    sources.WriteSvg(u"skins.svg"_s, "");
    sources.WriteSvg(u"textures/Model/8-Cat.svg"_s, R"(<g data-name="3"><rect width="20" height="9"/></g>)");
    sources.WriteSvg(u"textures/Model/9-Dog.svg"_s, R"(<g data-name="3"><rect width="9" height="9"/></g>)");
    sources.Write(u"tables/Military.txt"_s, uR"(Id | Name | Salary | AddOther
2 | Genin | {"award":[{"amount":500},{"amount":20}]} | {"addOther":[]})"_s);
    sources.Write(u"tables/RoleModel.txt"_s, u"Id|Model\n5|8\n6|9"_s);
    sources.Write(u"tables/Maskword.txt"_s, u"burro\nburra\n"_s);
    // Publishing returns the new version, and the client has to be told of it or it would go on
    // reading version 3.
    Start({{u"version"_s, QString::number(Publish(BuildContent(sources.Path()), Folder.path()))}});

    SResourcesCore->ResourceBin()->LoadPrimary(CONST_DATEBASEVO::RESOURCEID_Base);
    SResourcesCore->ResourceBin()->LoadPrimary(CONST_DATEBASEVO::RESOURCEID_Maskword);
    SResourcesCore->TexturesModel()->LoadPrimary(8);
    EXPECT_FALSE(FindRow<TMilitary>(2));
    EXPECT_TRUE(AllRows<TMaskword>().isEmpty());
    EXPECT_TRUE(LoadAll());
    // 20 is the second amount of the award in the table's text, not the first.
    EXPECT_EQ(FindRow<TMilitary>(2)->RewardSpirit, 20);
    EXPECT_EQ(NextRow(*FindRow<TRoleModel>(5))->Model, 9u);
    EXPECT_FALSE(FindRow<TSystemLanguage>(1));
    ASSERT_EQ(AllRows<TMaskword>().size(), 2);
    EXPECT_EQ(AllRows<TMaskword>()[1]->Name, u"burra");
    const auto cat = SResourcesCore->TexturesModel()->GetAnimationSequenceByIdentifiers(8, 3);
    EXPECT_EQ(cat->Evaluate({}).Width(), 20);
}

TEST_F(TResourcesCoreTest, XmlDocumentsMustBeWhole) {
    Write(u"Xml/00000001.bin"_s, "<a><b/></a>");
    Write(u"Xml/00000002.bin"_s, "<a><b></a>");
    const auto documents = Create<TResourceRepositoryXml>(u"Resources/Xml/"_s, 60);
    documents->LoadPrimary(2);
    // The broken document is queued first, so the whole one must still load after it. This
    // repository is not part of SResourcesCore and is driven by its own Process.
    documents->LoadPrimary(1);
    ExpectError(u"Resources/Xml/00000002.bin"_s);
    EXPECT_TRUE(LoadAll(*documents, &TResourceRepository::Process));
    EXPECT_EQ(documents->GetXMLByIdentifier(1)->Content(), "<a><b/></a>");
    EXPECT_FALSE(documents->GetXMLByIdentifier(2));
}
} // namespace
