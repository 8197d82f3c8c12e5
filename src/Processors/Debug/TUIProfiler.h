#pragma once

#include "Foundation/UI/TUIComponent.h"
#include "Platform/Display/TextField.h"

// The lowest and the highest value so far, and the last samples, newest first.
struct TProfile {
    static constexpr qsizetype SIZE_History = 60;

    double Min = std::numeric_limits<double>::max(), Max = std::numeric_limits<double>::min();
    QList<double> Samples;

    void Widen(double value) {
        Min = std::min(Min, value);
        Max = std::max(Max, value);
    }
    void Add(double value) {
        Samples.prepend(value);
        if (Samples.size() > SIZE_History) Samples.removeLast();
    }
};

// A strip at the top of the stage with two graphs and a line of facts.
class TUIProfiler : public TUIComponent {
public:
    void Construct(TUIComponent* parent);
    void Update(const TProfile& fps, const TProfile& memory, const QString& information);

private:
    struct TGraph {
        Ref<DisplayContainer> Lines;
        Ref<TextField> Highest, Lowest;
    };
    TGraph AddGraph(double top, QColor labels);
    void Draw(TGraph& graph, const TProfile& profile, const QString& unit, QColor color);

    TGraph FFps, FMemory;
    Ref<TextField> FInformation;
    double FWidth = 0; // of the graphs
};
