// Everything of the engine that feature code uses, and the standard headers it needs. Precompiled.
#pragma once
#include <algorithm>
#include <cmath>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "Engine/Core/Enum.h"
#include "Engine/Core/Fields.h"
#include "Engine/Core/Kinds.h"
#include "Engine/Core/Precompiled.h"
#include "Engine/Core/Scene.h"
#include "Engine/Core/Task.h"
#include "Engine/Data/Format.h"
#include "Engine/Data/Random.h"
#include "Engine/Data/Sort.h"
#include "Engine/Data/Text.h"
#include "Engine/Data/Value.h"
#include "Engine/Draw/Picture.h"
#include "Engine/Motion/Animator.h"
#include "Engine/Motion/Tween.h"
#include "Engine/Ui/AutoLayout.h"
#include "Engine/Ui/Button.h"
#include "Engine/Ui/Canvas.h"
#include "Engine/Ui/InputField.h"
#include "Engine/Ui/Interface.h"
#include "Engine/Ui/ScrollView.h"
#include "Engine/Ui/Templates.h"

namespace Engine::Precompiled {
// The body matters for the templates it names, not for a result: calling Lists and Field with
// these types makes the compiler instantiate them while it reads this header, and the two awaits
// do so for Task without a value and Task of bool. If it is run, it finishes step before it starts
// waiting for question, whose answer it returns.
inline Task<bool> Widgets(Task<> step, Task<bool> question) {
  Lists<Ptr<SceneObject>, Ptr<Element>, Ptr<Label>, Ptr<Image>, Ptr<Button>>();
  Field<Ptr<Animator>>(), Field<Ptr<CanvasGroup>>(), Field<Ptr<ScrollView>>(), Field<Color>(),
      Field<Vector2>();
  co_await step;
  co_return co_await question;
}
}  // namespace Engine::Precompiled
