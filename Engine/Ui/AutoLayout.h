// Builds the look of a component from the names and types of its fields. What a layout file says is applied
// on top.
#pragma once
#include "Engine/Ui/Canvas.h"

namespace Engine {
void LoadWords(const std::string& file);  // captions for field names: "receive all | 一括受取 | done_all"
// Gives every empty widget field of `root` an object below `root`'s own, placed as players expect it in a
// window.
void BuildWindow(Ptr<Component> root);
}  // namespace Engine
