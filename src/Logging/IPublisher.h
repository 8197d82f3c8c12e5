/*
 * Publishers take finished lines, and the multi publisher passes a line on to those in its list
 * whose OutputType equals the line's. A line whose type none of them has is dropped without
 * notice.
 */
#pragma once

#include "Platform/Object.h"

// Where the lines of one output type go.
class IPublisher : public Object {
public:
    virtual void Publish(quint32 outputType, quint32 level, const QString& content) = 0;
    virtual quint32 OutputType() const = 0;
    virtual void Clear() = 0;
};

// Hands each line to the publishers of its type.
class TMultiPublisher : public IPublisher {
public:
    void Add(Ref<IPublisher> publisher) { FPublishers.append(std::move(publisher)); }
    const QList<Ref<IPublisher>>& GetPublisherList() const { return FPublishers; }

    void Publish(quint32 outputType, quint32 level, const QString& content) override {
        for (const auto& publisher : FPublishers)
            if (publisher->OutputType() == outputType) publisher->Publish(outputType, level, content);
    }
    // A multi publisher inside another one is therefore reached by lines of type 0 only.
    quint32 OutputType() const override { return 0; }
    void Clear() override {
        for (const auto& publisher : FPublishers) publisher->Clear();
    }

private:
    QList<Ref<IPublisher>> FPublishers;
};
