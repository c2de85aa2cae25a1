/*
 * Shows emotion marks and keeps them for reuse. Invoke takes an idle mark of the type or makes
 * one, places it at the parent and puts away the mark the character had before. A mark's active
 * flag tells whether it is in use, so GetInstance and ReleaseInstance must keep it right.
 */
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptEmotionController.h"

#include "Engine/Draw/Camera.h"
#include "Libraries/Orrel/Skerry/Scripts/Exception/ScriptExceptions.h"

using namespace Engine;

COMPONENT(ScriptEmotionController)

namespace {
constexpr std::string_view EMOTION_TYPES[] = {"heart",   "note",   "surprise", "question", "sweat",
                                              "sparkle", "flower", "sleep",    "angry"};

// Pops up and floats. It is drawn by a camera or by the interface, whichever its parent belongs to.
class EmotionMark : public Component {
 public:
  // Gives the mark both a sprite and an interface image of the same picture; Show enables one of
  // them.
  void Init(const Picture& picture) {
    _sprite = object()->Add<SpriteRenderer>();
    _sprite->sprite = picture;
    // Makes the picture one unit wide, so that the scale set in Pose is its size in the parent's
    // units.
    _sprite->pixelsPerUnit = float(picture.width());
    _rect = object()->Add<Element>();
    _image = object()->Add<Image>();
    _image->sprite = picture;
    _image->raycastTarget = false;
  }
  void Show(Ptr<SceneObject> parent, int sortingOrder, Vector3 shift, Vector3 size) {
    const bool isInInterface = bool(parent->Get<Element>());
    object()->SetParent(parent);
    object()->SetLayer(parent->layer);
    _image->SetEnabled(isInInterface);
    _sprite->SetEnabled(!isInInterface);
    _sprite->sortingOrder = sortingOrder;
    _shift = shift;
    _size = size;
    _age = 0;
    // Poses at once, or a reused mark would keep the size and place of its last showing until the
    // next update.
    Pose();
  }

 protected:
  void OnUpdate() override {
    _age += World::current->delta;
    Pose();
  }

 private:
  void Pose() {
    constexpr float POP_SECONDS = .35f, FLOAT_HEIGHT = .06f, FLOAT_SPEED = 4.5f;
    // Progress runs from 0 to 1 in .35 seconds and stays there: at an age of .07 it is .2. The
    // easing overshoots the full size before it settles.
    const Vector3 size = _size * Eased(Ease::OUT_BACK, std::min(1.f, _age / POP_SECONDS));
    // Uses the full size, not the eased one, so the sway is steady from the start: a height of 2
    // moves .12 up and down.
    const Vector3 place = _shift + Vector3{0, _size.y * FLOAT_HEIGHT * std::sin(_age * FLOAT_SPEED), 0};
    object()->position = place;
    object()->scale = size;
    _rect->position = {place.x, place.y};
    // A negative size mirrors the mark through its scale, but a rectangle needs positive lengths.
    _rect->size = {std::abs(size.x), std::abs(size.y)};
  }

  Ptr<SpriteRenderer> _sprite;
  Ptr<Element> _rect;
  Ptr<Image> _image;
  Vector3 _shift, _size;
  float _age = 0;
};
}  // namespace

ScriptEmotionController::Mark ScriptEmotionController::Invoke(const std::string& emotionName,
                                                              const std::string& type, int sortingOrder,
                                                              Ptr<SceneObject> parent, Vector3 shift,
                                                              Vector3 size) {
  // Comes first because it throws on an unknown type, which leaves the character's present mark as
  // it was.
  Mark mark = GetInstance(type);
  mark->Get<EmotionMark>()->Show(parent, sortingOrder, shift, size);
  // The old mark is released only after the new one is taken, so the same type twice in a row uses
  // two marks in turn. For a new name the map yields a null mark, which ReleaseInstance ignores.
  ReleaseInstance(std::exchange(_activeEmotions[emotionName], mark));
  return mark;
}
void ScriptEmotionController::Clear() {
  for (auto& [name, mark] : _activeEmotions) ReleaseInstance(mark);
  _activeEmotions.clear();
}

ScriptEmotionController::Mark ScriptEmotionController::GetInstance(const std::string& type) {
  // Checked before the type becomes a key of the cache or part of a file name.
  if (!std::ranges::count(EMOTION_TYPES, type))
    throw ScriptResourceException("unknown emotion type: " + type);
  for (auto& mark : _instanceCache[type]) {
    if (mark->active()) continue;
    mark->SetActive(true);
    return mark;
  }
  Mark mark = SceneObject::Create(type, object());
  mark->Add<EmotionMark>()->Init(LoadPicture("Adv/Emotion/adv_emotion_" + type + ".png"));
  _instanceCache[type].Add(mark);
  return mark;
}
void ScriptEmotionController::ReleaseInstance(Mark mark) {
  if (!mark) return;
  mark->SetActive(false);
  // Takes the idle mark away from the character it was shown on and back under this controller.
  mark->SetParent(object());
}
