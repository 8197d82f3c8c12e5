/*
 * Plays effects and music from files of a local web server and tells them apart by length, so a
 * channel's chunk gives back the number of its file. The server notes the paths it is asked for in
 * Asked, which shows what was fetched, while Playing shows what sounds. Start has to come before
 * Run and TakeMusic, because it creates Sounds and looks for a path in Asked. The clock is moved
 * by hand, since an effect repeated too soon is dropped.
 */
#include "Processors/Game/Sound/TProcessorSounds.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/UI/TUICore.h"
#include "Foundation/UI/TUIRoot.h"
#include "Game.h"
#include "Logics/Agent/TParametersCore.h"
#include "Logics/AntiAddiction/TAntiAddiction.h"
#include "Logics/DatebaseVO/VO/SoundRows.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Random.h"
#include "Platform/Sound.h"
#include "Processors/Game/Sound/TMusicPlayer.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_KEYCODE.h"
#include "Resources/Constants/CONST_MUSIC.h"
#include "Resources/Constants/CONST_SIGNAL.h"
#include "Rows.h"
#include "devserver/WebServer.h"

#include <SDL_mixer.h>

using namespace CONST_BATTLE;
using namespace CONST_MUSIC;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {
// A second of silence and so many samples more: what plays is known by its length.
constexpr int Second = 44100, SampleSize = 4;
// The header is eleven words, 44 bytes, and the RIFF size leaves out the first 8, hence 36 + size.
// Silence(11) has 44111 samples of 4 bytes, so size is 176444.
QByteArray Silence(int more) {
    const quint32 size = (Second + more) * SampleSize;
    ByteBuffer wave; // RIFF, WAVE, fmt: two channels of 16 bits, data
    wave.SetLittleEndian(true);
    for (const quint32 word : {0x46464952u, 36 + size, 0x45564157u, 0x20746D66u, 16u, 0x00020001u, quint32(Second),
                               quint32(Second * SampleSize), 0x00100004u, 0x61746164u, size})
        wave.Write<quint32>(word);
    return wave.Bytes() + QByteArray(size, '\0');
}

// Profession 3 has 11 and 12 for a plain action, 13 and 14 for a skill without sounds of its own.
// Skill 101 points at the second family, 31 and 32; 102 points past the last one and falls back to
// 13 and 14.
constexpr auto Mapa = R"({"ev": {"inicio_batalha": 1, "bloqueio": 2, "critico": 3}, "mov": {"corrida": 4},
    "voz": {"7": {"h": [5]}, "8": {"d": [6]}}, "prof": {"3": [11, 12, 13, 14]},
    "hab": {"100": [20, 0, 21], "101": [0, 1], "102": [0, 2]}, "fam": [[40, 41], [31, 32]], "padrao": 9})";

struct TProcessorSoundsTest : Game {
    TProcessorSoundsTest() {
        Web.Get(u"cdn/"_s, [this](const QHttpServerRequest&, const QString& path) {
            Asked += path;
            if (path == u"sons/mapa.json") return WebAnswer{.Status = HasMapa ? 200 : 404, .Body = Mapa};
            // sons/14.mp3 gets 14 samples more. The remainder keeps large numbers short: 900001
            // gives 1.
            return WebAnswer{.Body = Silence(path.section(u'/', -1).chopped(4).toInt() % 1000)};
        });
        SParametersCore->CoerceProperties({{u"cdnRoot"_s, Web.Address() + u"cdn/"_s}});
        SParametersCore->CoerceResourceConfig({{u"Resources/Sound/1.mp3"_s, u"7"_s}}, {});
    }
    ~TProcessorSoundsTest() override {
        Sound::StopAll();
        Root->Discard();
    }
    void Start() {
        Sounds = Create<TProcessorSounds>(Root.Get());
        Run();
        // HasMapa has to be set before this. With the map the wait lasts until 14, a sound named
        // in it, is asked for.
        ASSERT_TRUE(WaitUntil([&] { return Asked.contains(HasMapa ? u"sons/14.mp3"_s : u"sons/mapa.json"_s); }));
    }
    void Run(int frames = 1) {
        for (int i = 0; i < frames; ++i) {
            Frames();
            Sounds->ResourcesProcess();
            Sounds->LogicsProcess();
        }
    }
    // Mix_AllocateChannels(-1) changes nothing and returns the number of channels. A chunk of
    // 176444 bytes gives 176444 / 4 - 44100 = 11. Sorting makes it irrelevant which channel took
    // which sound.
    static QList<int> Playing() {
        QList<int> playing;
        for (int channel = 0; channel < Mix_AllocateChannels(-1); ++channel)
            if (Mix_Playing(channel)) playing += int(Mix_GetChunk(channel)->alen) / SampleSize - Second;
        std::sort(playing.begin(), playing.end());
        return playing;
    }
    // What plays once so many have come; then it is quiet again.
    QList<int> TakePlaying(qsizetype count) {
        WaitUntil([&] { return Playing().size() >= count; });
        const QList<int> playing = Playing();
        Sound::StopAll();
        // Outlasts the gap in which the same effect is not repeated, so the next case can sound.
        Clock::Advance(60);
        return playing;
    }
    static void Post(quint32 kind, quint32 value, bool fighting = false) {
        SLogicsCore->SignalPost(CONST_SIGNAL::SIGNALDESTINATION_SOUND, kind, qint32(value), fighting);
    }
    // Empties Asked altogether, the paths of effects too. A long deadline suits an expected
    // download, the short one an expected silence.
    QStringList TakeMusic(int deadline = 100) {
        Run(30);
        WaitUntil([&] { return !Asked.filter(u"Resources"_s).isEmpty(); }, deadline);
        const QStringList music = Asked.filter(u"Resources"_s);
        Asked.clear();
        return music;
    }

    WebServer Web;
    bool HasMapa = true;
    QStringList Asked;
    Ref<TUICore> Core = Create<TUICore>(&TheStage());
    Ref<TUIRoot> Root = Create<TUIRoot>(Core.Get());
    Ref<TProcessorSounds> Sounds;
};

TEST_F(TProcessorSoundsTest, AnActionSoundsByItsSkillOrItsProfession) {
    Start();
    const struct {
        qint32 Profession, Skill;
        bool IsSkill;
        QList<int> Begins, Hits;
    } cases[] = {
        {3, 0, false, {11}, {12}},     {9, 0, false, {}, {9}},        {3, 100, true, {20, 21}, {}},
        {3, 101, true, {5, 31}, {32}}, {3, 102, true, {5, 13}, {14}}, {3, 103, true, {5, 13}, {14}},
    };
    for (const auto& [profession, skill, isSkill, begins, hits] : cases) {
        // Impacto takes its sound from the action begun here, so the order matters. In these cases
        // 5, the voice of 7, joins the skills that have no starting sound of their own.
        TProcessorSounds::InicioDaAcao(profession, 7, skill, isSkill);
        EXPECT_EQ(TakePlaying(begins.size()), begins) << skill;
        TProcessorSounds::Impacto(0, 7);
        EXPECT_EQ(TakePlaying(hits.size()), hits) << skill;
        // A critical hit adds 3 to the usual hit; together with a block, 2 replaces both.
        TProcessorSounds::Impacto(ActiveType_Crit, 7);
        EXPECT_EQ(TakePlaying(hits.size() + 1), QList<int>{3} + hits) << skill;
        TProcessorSounds::Impacto(ActiveType_Crit | ActiveType_Block, 7);
        EXPECT_THAT(TakePlaying(1), ElementsAre(2));
    }
}

TEST_F(TProcessorSoundsTest, AnEffectPlaysOnceForABurst) {
    Start();
    TProcessorSounds::TocarMovimento(u"corrida"_s);
    Post(PLAY_SOUND_EFFECT, 4);
    Post(PLAY_SOUND_EFFECT, 0);
    Run();
    EXPECT_THAT(TakePlaying(1), ElementsAre(4));
    // Asked for at 0, 30 and 60 ms: the second comes too soon after the first and is dropped,
    // which leaves two.
    for (int i = 0; i < 3; ++i, Clock::Advance(30)) TProcessorSounds::Tocar(4);
    EXPECT_THAT(TakePlaying(2), ElementsAre(4, 4));

    // Fetches 6 beforehand, because the loop looks at Playing right after the hit and does not
    // wait for a download.
    TProcessorSounds::Tocar(6);
    TakePlaying(1);
    Random::Seed(1);
    int cries = 0;
    for (int i = 0; i < 100; ++i) {
        TProcessorSounds::Impacto(0, 8);
        cries += Playing().contains(6);
        Sound::StopAll();
        Clock::Advance(60);
    }
    // The cry comes by chance. The seed makes the count repeatable, and the bounds accept 16 to 44
    // of 100.
    EXPECT_GT(cries, 15);
    EXPECT_LT(cries, 45);
}

TEST_F(TProcessorSoundsTest, WithoutItsMapOnlyHitsSound) {
    TProcessorSounds::Tocar(4); // too early
    HasMapa = false;
    Start();
    TProcessorSounds::InicioDaAcao(3, 7, 100, true);
    TProcessorSounds::Impacto(ActiveType_Crit, 7);
    EXPECT_THAT(TakePlaying(1), ElementsAre(1)); // 900001
    EXPECT_FALSE(Asked.contains(u"sons/4.mp3"_s));
}

TEST_F(TProcessorSoundsTest, TheMusicFollowsTheLastScene) {
    for (const auto& [scene, fighting, background] : {std::array{1, 2, 1}, {15120000, 3, 4}}) {
        const auto row = AddRow<TMusicConfig>(quint32(scene));
        row->Fighting = fighting;
        row->Background = background;
    }
    Start();
    TakeMusic();
    Post(PLAY_SCENE_MainCity, 1);
    EXPECT_THAT(TakeMusic(60'000), ElementsAre(u"7/Resources/Sound/1.mp3"_s));
    // The request is seen before the music plays, and the repeated scene has to meet music that is
    // already running.
    ASSERT_TRUE(WaitUntil([] { return Mix_PlayingMusic() != 0; }));
    Post(PLAY_SCENE_MainCity, 1); // it goes on
    EXPECT_THAT(TakeMusic(), IsEmpty());
    Post(PLAY_SCENE_Campaign, 1);
    // 15120099 has no row of its own and takes that of 15120000, whose fighting music is 3. The
    // campaign posted just before asks for nothing.
    Post(PLAY_SCENE_Nodal, 15120099, true);
    EXPECT_THAT(TakeMusic(60'000), ElementsAre(u"Resources/Sound/3.mp3"_s));
    EXPECT_THAT(TakePlaying(1), ElementsAre(1));
    Post(PLAY_SCENE_Arena, 0, true);
    EXPECT_THAT(TakeMusic(), IsEmpty());
    EXPECT_THAT(TakePlaying(1), ElementsAre(1));
}

TEST_F(TProcessorSoundsTest, KeysChangeTheVolumeWhichStays) {
    Start();
    const auto press = [this](quint32 key, int modifiers) { TheStage().KeyDown(int(key), 0, modifiers); };
    SMusicPlayer->SetVolume(0.9);
    press(CONST_KEYCODE::KEY_DOWN, Stage::NoModifiers);
    EXPECT_EQ(SMusicPlayer->Volume(), 0.9);
    // The doubles are compared exactly, so the step up from 0.9 has to be cut off at 1, and the
    // steps down at 0.
    press(CONST_KEYCODE::KEY_UP, Stage::CtrlKey);
    EXPECT_EQ(SMusicPlayer->Volume(), 1);
    for (int i = 0; i < 6; ++i) press(CONST_KEYCODE::KEY_DOWN, Stage::CtrlKey);
    EXPECT_EQ(SMusicPlayer->Volume(), 0);
    // A new player reads the same volume, which is therefore kept outside the object and has to be
    // set back below.
    EXPECT_EQ(TMusicPlayer().Volume(), 0);
    SMusicPlayer->SetVolume(1);

    SLogicsCore->AntiAddiction()->Coerce(&Store::Named(u"Ana"_s));
    SMusicPlayer->SetMute(true);
    // Asked for while muted, it is dropped and not put off: afterwards 12 plays alone.
    TProcessorSounds::Tocar(4);
    SMusicPlayer->SetMute(false);
    TProcessorSounds::Tocar(12);
    EXPECT_THAT(TakePlaying(1), ElementsAre(12));
}
} // namespace
