/*
 * Turns signals and battle events into music and effects. For music, SignalPerform notes the
 * scene, and a timer started once loading is over lets MusicChange find the track and hand it to
 * SMusicPlayer. For effects, the static methods resolve names, professions and skills through the
 * downloaded map into numbers, which Tocar plays. The battles share one state, SSounds:
 * InicioDaAcao stores who acts and Impacto reads it, so the start of an action must be reported
 * before its hits.
 */
#include "Processors/Game/Sound/TProcessorSounds.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/UI/TUICore.h"
#include "Logics/Agent/TParametersCore.h"
#include "Logics/DatebaseVO/VO/SoundRows.h"
#include "Logics/Signals/TSignal.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Random.h"
#include "Platform/Sound.h"
#include "Processors/Game/Sound/TMusicPlayer.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_KEYCODE.h"
#include "Resources/Constants/CONST_MUSIC.h"
#include "Resources/Constants/CONST_SIGNAL.h"

#include <map>
#include <optional>

using namespace CONST_MUSIC;

namespace {
constexpr Text FILE_ResourcePath = u"Resources/Sound/", FILE_ResourceSuffix = u".mp3";
constexpr Text FILE_EffectPath = u"sons/", FILE_Mapa = u"mapa.json";
constexpr qint32 SOUND_EFFECT_Default = 900001;
constexpr qint64 TIME_EffectRepeat = 60, TIME_MusicChange = 500; // milliseconds
constexpr double CHANCE_VozDeDor = 0.3, VOLUME_Effect = 0.7, VOLUME_Step = 0.2;

// A profession's effects.
enum { PROF_AttackStart, PROF_AttackHit, PROF_SkillStart, PROF_SkillHit };
// A skill's own: its start, its family and its voice. A family's: the start and the hit.
enum { HAB_Start, HAB_Family, HAB_Voice };
// These enums are positions in the map's lists, so their order must match that file.
enum { FAM_Start, FAM_Hit };

// An entry by its number, in a list or in a record.
const Value& At(const Value& entries, qint32 number) {
    return entries.Is() == Value::List ? entries[number] : entries[QString::number(number)];
}

struct TEffectSound {
    std::optional<Sound> Decoded; // once it has come
    std::optional<qint64> PlayedAt;
    bool Wanted = false;

    void PlayWanted() {
        // Wanted is cleared only once the sound is decoded, so a request made during the download
        // waits for it, and several of them play once. At a volume of 0.5 an effect plays at 0.35.
        if (Decoded && std::exchange(Wanted, false)) Decoded->Play(VOLUME_Effect * SMusicPlayer->Volume());
    }
};

// What all battles share.
struct TSounds : Owner {
    bool Ready = false;
    Value Mapa; // none until it has come
    std::map<qint32, TEffectSound> Effects;
    qint32 AtorProfissao = 0, AtorSkill = 0;
    bool AtorHabilidade = false;

    // Each is downloaded once. One that can't be had stays silent.
    TEffectSound& Effect(qint32 id) {
        // The callback below keeps a reference to the entry. That works because a std::map doesn't
        // move its entries when others are added; a vector or a hash with open addressing would
        // break it.
        const auto [effect, isNew] = Effects.try_emplace(id);
        TEffectSound& sound = effect->second;
        if (isNew)
            Download(QString::number(id) + FILE_ResourceSuffix, [&sound](const QByteArray& file) {
                sound.Decoded = Sound(file);
                sound.PlayWanted();
            });
        return sound;
    }
    void LoadMapa() {
        Download(FILE_Mapa, [this](const QByteArray& file) {
            Mapa = Value::FromJsonOrNone(QString::fromUtf8(file));
            // Only events and profession effects are fetched ahead. Voices, movements and the
            // sounds of skills and families are downloaded at their first use.
            for (const auto& [name, effect] : Mapa[u"ev"].AsRecord()) Prepare(effect);
            for (const auto& [profession, effects] : Mapa[u"prof"].AsRecord())
                for (const Value& effect : effects.AsList()) Prepare(effect);
        });
    }

    qint32 OfProfession(int which) const { return At(Mapa[u"prof"], AtorProfissao)[which].ToInt(); }
    const Value& Skill() const { return At(Mapa[u"hab"], AtorSkill); }
    // Impacto plays no separate hit sound for such a skill.
    bool SkillHasItsOwn() const { return AtorHabilidade && Skill()[HAB_Start].ToInt() > 0; }
    // Of the skill's family, or else of the profession.
    qint32 OfSkill(int ofFamily, int ofProfession) const {
        const Value& family = Skill()[HAB_Family];
        // A skill without a family, or a family without an effect at this position, gives nothing
        // above 0 and falls back to the profession.
        const qint32 effect = family.IsNone() ? 0 : At(Mapa[u"fam"], family.ToInt())[ofFamily].ToInt();
        return effect > 0 ? effect : OfProfession(ofProfession);
    }

private:
    void Prepare(const Value& effect) {
        if (effect.ToInt() > 0) Effect(effect.ToInt());
    }
    void Download(const QString& file, std::function<void(const QByteArray&)> then) {
        Http::Send(this, {.Url = SParametersCore->CdnRoot() + FILE_EffectPath + file,
                          .OnDone = [then = std::move(then)](const Http::Answer& answer) {
                              if (answer.Ok()) then(answer.Body);
                          }});
    }
};
constexpr Single<TSounds> SSounds;
} // namespace

void TProcessorSounds::Construct(TUIComponent* parent) {
    TProcessor::Construct(parent);
    UICore()->UIStage()->On<&TProcessorSounds::StageOnKeyDown>(Key::Down, this);
}

void TProcessorSounds::ResourcesPerform_UIDispatch() {
    // Without a content server Ready stays false, and Tocar returns before it would try a
    // download.
    SSounds->Ready = !SParametersCore->CdnRoot().isEmpty();
    if (SSounds->Ready) {
        // Fetched before the map because it stands in for hits as long as the map is not there.
        SSounds->Effect(SOUND_EFFECT_Default);
        SSounds->LoadMapa();
    }
    TProcessor::ResourcesPerform_UIDispatch();
}

// Music.

void TProcessorSounds::LogicsPerform() {
    if (const auto signal = SLogicsCore->SignalRetrieve(CONST_SIGNAL::SIGNALDESTINATION_SOUND)) SignalPerform(*signal);
    // FTimeID lets just one timer run. A scene signalled within the 500 ms replaces FSoundID, and
    // the running timer then takes the newer one.
    if (FSoundID != 0 && FTimeID == 0 && !SResourcesCore->Loading())
        FTimeID = Clock::After<&TProcessorSounds::MusicChange>(TIME_MusicChange, this);
}

void TProcessorSounds::SignalPerform(const TSignal& signal) {
    const auto value = quint32(signal.Value());
    switch (signal.Identifier()) {
    case PLAY_SOUND_EFFECT:
        return Tocar(signal.Value());
    case PLAY_SCENE_Nodal:
    case PLAY_SCENE_KillHeros:
        // Integer division drops the last two digits: 1234 / 100 * 100 = 1200.
        FSoundID = value / 100 * 100; // all stages of a chapter
        break;
    case PLAY_SCENE_MainCity:
    case PLAY_SCENE_Campaign:
    case PLAY_SCENE_Arena:
        FSoundID = value;
    }
    // An effect signal has returned above, so it changes neither the pending scene nor this flag.
    FIsFighting = signal.UserData<bool>();
    if (FIsFighting) TocarEvento(u"inicio_batalha"_s);
}

void TProcessorSounds::MusicChange() {
    FTimeID = 0;
    // The request is used up here even if no row is found; otherwise LogicsPerform would start the
    // timer again and again.
    const auto music = FindRow<TMusicConfig>(std::exchange(FSoundID, 0));
    if (!music) return;
    const qint32 track = FIsFighting ? music->Fighting : music->Background;
    SMusicPlayer->PlayBgSound(
        SParametersCore->ResourceURL(FILE_ResourcePath + QString::number(track) + FILE_ResourceSuffix));
}

void TProcessorSounds::StageOnKeyDown(KeyEvent& event) {
    if (!event.Ctrl) return;
    if (event.KeyCode == CONST_KEYCODE::KEY_UP) SMusicPlayer->SetVolume(SMusicPlayer->Volume() + VOLUME_Step);
    if (event.KeyCode == CONST_KEYCODE::KEY_DOWN) SMusicPlayer->SetVolume(SMusicPlayer->Volume() - VOLUME_Step);
}

// Effects.

// Many hits at once sound like one.
void TProcessorSounds::Tocar(qint32 effect) {
    if (effect <= 0 || !SSounds->Ready || SMusicPlayer->Mute()) return;
    TEffectSound& sound = SSounds->Effect(effect);
    // With requests at 0, 40 and 70 ms, the second is dropped and the third plays, since only
    // accepted ones move PlayedAt.
    if (sound.PlayedAt && Clock::Now() - *sound.PlayedAt < TIME_EffectRepeat) return;
    sound.PlayedAt = Clock::Now();
    sound.Wanted = true;
    sound.PlayWanted();
}

qint32 TProcessorSounds::Evento(const QString& name) { return SSounds->Mapa[u"ev"][name].ToInt(); }
void TProcessorSounds::TocarMovimento(const QString& name) { Tocar(SSounds->Mapa[u"mov"][name].ToInt()); }

void TProcessorSounds::TocarVoz(qint32 voice, const QString& kind) {
    // One kind of a voice has several recordings, and one of them is drawn at random.
    const Value& voices = At(SSounds->Mapa[u"voz"], voice)[kind];
    Tocar(voices[Random::Below(int(voices.Count()))].ToInt());
}

void TProcessorSounds::InicioDaAcao(qint32 profession, qint32 voice, qint32 skill, bool isSkill) {
    TSounds& sounds = *SSounds;
    // Stored before anything is looked up, because Skill, OfSkill and OfProfession read these
    // fields. They stay until the next action, so that Impacto can use them for each role that is
    // hit.
    sounds.AtorProfissao = profession;
    sounds.AtorSkill = skill;
    sounds.AtorHabilidade = isSkill;
    if (isSkill) {
        const qint32 own = sounds.Skill()[HAB_Voice].ToInt();
        if (own > 0) Tocar(own);
        else TocarVoz(voice, u"h"_s);
    }
    // A start of the skill's own comes first, whatever isSkill says. Otherwise a skill asks its
    // family and then the profession, and a plain attack asks the profession alone.
    const qint32 own = sounds.Skill()[HAB_Start].ToInt();
    if (own > 0) Tocar(own);
    else Tocar(isSkill ? sounds.OfSkill(FAM_Start, PROF_SkillStart) : sounds.OfProfession(PROF_AttackStart));
}

void TProcessorSounds::Impacto(quint32 result, qint32 voice) {
    // A block replaces the whole rest: no hit, no critical sound and no cry of pain.
    if (result & CONST_BATTLE::ActiveType_Block) return TocarEvento(u"bloqueio"_s);
    const TSounds& sounds = *SSounds;
    if (!sounds.SkillHasItsOwn()) {
        const qint32 hit =
            sounds.AtorHabilidade ? sounds.OfSkill(FAM_Hit, PROF_SkillHit) : sounds.OfProfession(PROF_AttackHit);
        // Before the map has come only the built-in number is known; after that the map names its
        // own default.
        if (hit > 0) Tocar(hit);
        else Tocar(sounds.Mapa.IsNone() ? SOUND_EFFECT_Default : sounds.Mapa[u"padrao"].ToInt());
    }
    if (result & CONST_BATTLE::ActiveType_Crit) TocarEvento(u"critico"_s);
    if (Random::Next() < CHANCE_VozDeDor) TocarVoz(voice, u"d"_s);
}
