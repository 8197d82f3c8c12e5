/*
 * Holds a tooltip's caption and content as two independent texts, and counts as empty only when
 * both are.
 */
#pragma once

#include <QString>

// The text of a tooltip.
class THint {
public:
    const QString& Caption() const { return FCaption; }
    const QString& Content() const { return FContent; }
    void SetCaption(const QString& caption) { FCaption = caption; }
    void SetContent(const QString& content) { FContent = content; }
    bool Empty() const { return FCaption.isEmpty() && FContent.isEmpty(); }

private:
    QString FCaption, FContent;
};
