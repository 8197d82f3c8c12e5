#include "content/Sound.h"

#include "Platform/Text.h"

#include <QHash>
#include <QRegularExpression>

#include <cmath>
#include <numbers>
#include <random>

#include <lame/lame.h>

namespace {
constexpr double Turn = 2 * std::numbers::pi;

struct Note {
    double Pitch = 0, Seconds = 0; // hertz, and how long it is held
};

using Samples = QList<float>;
using Instrument = std::function<Samples(const Note&)>;

std::minstd_rand Numbers; // seeded for each sound, so that it is the same at every build
double Noise() { return std::uniform_real_distribution(-1.0, 1.0)(Numbers); }

Samples Made(double seconds, const std::function<double(double time)>& wave) {
    Samples samples(qsizetype(seconds * SampleRate));
    for (qsizetype i = 0; i < samples.size(); ++i) samples[i] = float(wave(double(i) / SampleRate));
    return samples;
}

// A plucked string: a burst of noise that runs round and softens.
Samples Koto(const Note& note) {
    const int period = std::max(2, int(SampleRate / note.Pitch));
    QList<double> string(period);
    for (double& each : string) each = Noise();
    int at = 0;
    return Made(note.Seconds + 1.6, [&](double time) {
        const double value = string[at];
        string[at] = 0.4985 * (value + string[(at + 1) % period]);
        at = (at + 1) % period;
        return value * std::min(1.0, (note.Seconds + 1.6 - time) * 4);
    });
}

Samples Flute(const Note& note) {
    double phase = 0;
    return Made(note.Seconds + 0.12, [&](double time) {
        const double vibrato = 1 + 0.006 * std::sin(Turn * 5.2 * time) * std::min(1.0, time * 3);
        phase += Turn * note.Pitch * vibrato / SampleRate;
        const double loud = std::min({1.0, time * 14, (note.Seconds + 0.12 - time) * 9});
        return loud * (std::sin(phase) + 0.28 * std::sin(2 * phase) + 0.1 * std::sin(3 * phase) + 0.03 * Noise()) * 0.6;
    });
}

Samples Strings(const Note& note) {
    return Made(note.Seconds + 0.5, [&](double time) {
        double sum = 0;
        for (const double detune : {0.997, 1.0, 1.004})
            for (int k = 1; k <= 5; ++k) sum += std::sin(Turn * note.Pitch * detune * k * time) / (k * k);
        return sum * 0.22 * std::min({1.0, time * 3, (note.Seconds + 0.5 - time) * 2});
    });
}

Samples Bell(const Note& note) {
    return Made(2.2, [&](double time) {
        double sum = 0;
        for (int k = 0; const double part : {1.0, 2.76, 5.4, 8.93}) {
            sum += std::exp(-time * (2 + 2.2 * k)) * std::sin(Turn * note.Pitch * part * time) / (1 + k);
            ++k;
        }
        return sum * 0.5;
    });
}

Samples Drum(const Note& note) {
    double phase = 0;
    return Made(0.9, [&](double time) {
        phase += Turn * note.Pitch * (1 + 1.6 * std::exp(-time * 30)) / SampleRate;
        return std::exp(-time * 6) * std::sin(phase) + 0.35 * std::exp(-time * 60) * Noise();
    });
}

Samples Wood(const Note& note) {
    return Made(
        0.16, [&](double time) { return std::exp(-time * 45) * (std::sin(Turn * note.Pitch * time) + 0.3 * Noise()); });
}

// Air cut by something fast: noise that is brightest in its middle.
Samples Wind(const Note& note) {
    double low = 0, band = 0;
    return Made(note.Seconds, [&](double time) {
        const double shape = std::sin(std::numbers::pi * time / note.Seconds);
        const double cut = 2 * std::sin(std::numbers::pi * std::min(note.Pitch * (0.5 + shape), 7000.0) / SampleRate);
        low += cut * band;
        band += cut * (Noise() - low - 0.35 * band);
        return band * shape * 0.8;
    });
}

Samples Steel(const Note& note) {
    return Made(0.9, [&](double time) {
        double sum = 0;
        for (const double part : {1.0, 1.41, 2.09, 2.56, 3.39, 4.1}) sum += std::sin(Turn * note.Pitch * part * time);
        return std::exp(-time * 7) * sum * 0.2 + std::exp(-time * 50) * Noise() * 0.6;
    });
}

const QHash<QString, Instrument> Instruments = {{u"koto"_s, Koto}, {u"flute"_s, Flute}, {u"strings"_s, Strings},
                                                {u"bell"_s, Bell}, {u"drum"_s, Drum},   {u"wood"_s, Wood},
                                                {u"wind"_s, Wind}, {u"steel"_s, Steel}};

// "a4", "c#5": hertz; 0 for anything else.
double Pitch(const QString& name) {
    static const QRegularExpression form(u"^([a-g])(#?)([0-8])$"_s);
    const QRegularExpressionMatch match = form.match(name);
    if (!match.hasMatch()) return 0;
    const int steps[] = {9, 11, 0, 2, 4, 5, 7};
    const int key = steps[match.captured(1)[0].unicode() - 'a'] + int(match.capturedLength(2));
    return 440 * std::pow(2, (key - 9) / 12.0 + match.captured(3).toInt() - 4);
}

void Mix(Samples& into, const Samples& sound, qsizetype at, double volume) {
    if (into.size() < at + sound.size()) into.resize(at + sound.size());
    for (qsizetype i = 0; i < sound.size(); ++i) into[at + i] += float(sound[i] * volume);
}
} // namespace

QList<float> MakeSound(const QString& text, const QString& name) {
    static const QRegularExpression part(u"^(\\w+) ([0-9.]+)(?: x(\\d+))?:(.*)$"_s);
    Numbers.seed(1);
    double tempo = 90, steps = 2;
    bool loops = false;
    Samples all;
    qsizetype length = 0;
    QHash<QString, int> reached; // the step at which each instrument goes on
    int number = 0;
    for (const QString& whole : text.split(u'\n')) {
        const QString line = whole.trimmed(), place = u"%1:%2: "_s.arg(name).arg(++number);
        if (line.isEmpty() || line.startsWith(u"//")) continue;
        if (line.startsWith(u"tempo ")) tempo = line.mid(6).toDouble();
        else if (line.startsWith(u"steps ")) steps = line.mid(6).toDouble();
        else if (line == u"loop") loops = true;
        else {
            const QRegularExpressionMatch match = part.match(line);
            const QString instrument = match.captured(1);
            if (!match.hasMatch()) throw Failure(place + u"a line is \"koto 0.6: a4 . c5\""_s);
            if (!Instruments.contains(instrument))
                throw Failure(place + u"there is no instrument %1"_s.arg(instrument));
            const double step = 60 / std::max(tempo * steps, 1.0);
            const QStringList notes = match.captured(4).remove(u'|').split(u' ', Qt::SkipEmptyParts);
            int& at = reached[instrument];
            for (int again = std::max(match.captured(3).toInt(), 1); again > 0; --again)
                for (qsizetype i = 0; i < notes.size(); ++i, ++at) {
                    if (notes[i] == u"." || notes[i] == u"-") continue;
                    int held = 1;
                    while (i + held < notes.size() && notes[i + held] == u"-") ++held;
                    for (const QString& each : notes[i].split(u'+')) {
                        if (Pitch(each) <= 0) throw Failure(place + u"there is no note %1"_s.arg(each));
                        Mix(all, Instruments[instrument]({Pitch(each), held * step}), qsizetype(at * step * SampleRate),
                            match.captured(2).toDouble());
                    }
                }
            length = std::max(length, qsizetype(at * step * SampleRate));
        }
    }
    if (all.isEmpty()) throw Failure(u"%1 has no notes"_s.arg(name));
    if (loops) {
        all.resize(std::max(all.size(), length));
        for (qsizetype i = length; i < all.size(); ++i) all[i % length] += all[i];
        all.resize(length);
    }
    float loudest = 0;
    for (const float each : all) loudest = std::max(loudest, std::abs(each));
    if (loudest > 0.9F)
        for (float& each : all) each *= 0.9F / loudest;
    return all;
}

QByteArray ToMp3(const QList<float>& samples) {
    const std::unique_ptr<lame_global_flags, int (*)(lame_t)> encoder(lame_init(), lame_close);
    lame_set_in_samplerate(encoder.get(), SampleRate);
    lame_set_num_channels(encoder.get(), 1);
    lame_set_mode(encoder.get(), MONO);
    lame_set_brate(encoder.get(), 80);
    if (lame_init_params(encoder.get()) < 0) throw Failure(u"The sound encoder doesn't start"_s);
    QByteArray mp3(samples.size() * 5 / 4 + 7200, Qt::Uninitialized);
    auto* const to = reinterpret_cast<unsigned char*>(mp3.data());
    int size = lame_encode_buffer_ieee_float(encoder.get(), samples.constData(), nullptr, int(samples.size()), to,
                                             int(mp3.size()));
    if (size < 0) throw Failure(u"The sound can't be encoded"_s);
    size += lame_encode_flush(encoder.get(), to + size, int(mp3.size()) - size);
    mp3.resize(size);
    return mp3;
}
