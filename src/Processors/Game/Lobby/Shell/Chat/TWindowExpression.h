#pragma once

#include "Components/Standard/TUIImage.h"

// The expressions that can be put into a message.
class TWindowExpression : public TUIComponent {
public:
    std::function<void(quint32 expression)> OnImageClick;

    void Construct(TUIComponent* parent);
    void SetTextureExpression(TTexture* texture);
    void Update(); // once a frame

private:
    void ImageOnClick(Event& event);
    QList<Ref<TUIImage>> FImages;
};
