#pragma once

#include "Logging/IPublisher.h"
#include "Platform/Display/TextField.h"

// Writes lines into a text field that keeps the last few, and remembers all of them.
class TTextFieldPublisher : public IPublisher {
public:
    void Construct(Ref<TextField> field, quint32 outputType);
    static Ref<TextField> GetLoggerField(double width = 200, double height = 200);

    void Publish(quint32 outputType, quint32 level, const QString& content) override;
    quint32 OutputType() const override { return FOutputType; }
    void Clear() override { FField->SetText({}); } // what it remembers stays

    const QString& ContextCached() const { return FContextCached; }
    bool AutoScrollV = true; // follows the last line

private:
    Ref<TextField> FField;
    quint32 FOutputType = 0;
    QString FContextCached;
};
