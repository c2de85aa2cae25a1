/*
 * Flattens all that is visible into one list of pieces in the order of drawing, then judges texts
 * and buttons by it. A piece's position in the list tells what lies above it: later pieces cover
 * earlier ones. So the whole list must stand before the first check, and it must not change
 * afterwards. Texts are compared with their ground and with later pieces; buttons are mainly
 * judged by a touch on their middle. Each fault goes through Tell(), which adds where the object
 * is found.
 */
#include "Sample/LayoutCheck.h"

#include "Engine/Core/Kinds.h"
#include "Engine/Figure/FigureView.h"
#include "Engine/Ui/Button.h"
#include "Engine/Ui/InputField.h"
#include "Engine/Ui/Interface.h"
#include "Engine/Ui/ScrollView.h"
#include "Engine/Ui/TemplateFile.h"
#include "Sample/Controls.h"
#include "Screens/Sugoroku/Board/SugorokuBoard.h"

using namespace Engine;

namespace Sample {
namespace {
constexpr Rect SCREEN{0, 0, Interface::WIDTH, Interface::HEIGHT};
constexpr float TOLERANCE = 4;  // pixels
// Alpha out of 255. Half of it, 100, is enough for a veil.
constexpr uint8_t OPAQUE = 200;
// A live throws its words over everything.
constexpr const char* FLYING_WORDS[] = {"DamageTextPool", "FeverUI", "CutinAnimRoot", "_objEnemyDown"};

// True only if every character lies in the private range E000 to F8FF; one ordinary letter makes
// it a text. A label without characters counts as a symbol too.
bool IsSymbol(const Label& label) {  // a picture of the icon font
  const std::string words = label.PlainText();
  for (std::string_view rest = words; !rest.empty();)
    if (const char32_t character = TakeCharacter(rest); character < 0xE000 || character > 0xF8FF)
      return false;
  return true;
}
// An object flies if it or anything above it bears one of the names.
bool IsFlying(const SceneObject& object) {
  return std::ranges::any_of(FLYING_WORDS, [&](auto* name) { return object.name == name; }) ||
         (object.parent() && IsFlying(*object.parent()));
}

// What is drawn, in the order of drawing.
struct Piece {
  const SceneObject* object;
  Rect place;  // on the screen
  Rect shown;  // ... as far as no mask hides it
  Ptr<Label> text;
  bool isGround = false;  // hides what lies below
  bool isVeil = false;    // ... or darkens all of it
  int ground = -1;        // the piece that it stands on
  // The number of the canvas in Run(); only texts of the same canvas are compared with each other.
  int surface = 0;
};
struct Above {  // what holds for everything below an object
  Rect mask = SCREEN;
  float alpha = 1;
  int ground = -1;
};

// The inner one may stick out by the tolerance on each side: from -3 to 104 still counts as inside
// 0 to 100.
bool IsInside(Rect inner, Rect outer) {
  return inner.x >= outer.x - TOLERANCE && inner.y >= outer.y - TOLERANCE &&
         inner.x + inner.w <= outer.x + outer.w + TOLERANCE &&
         inner.y + inner.h <= outer.y + outer.h + TOLERANCE;
}
// Finds the characters themselves, which may fill less than the label's box or reach beyond it.
// The layout is in the label's own units, so everything is scaled by the box on the screen over
// the label's size.
Rect PlaceOfText(Label& label, Rect box) {
  const Vector2 size = label.Get<Element>()->RectSize();
  const auto& layout = label.Layout();
  if (layout.lines.empty() || size.x <= 0 || size.y <= 0) return {};
  float left = 1e6f, right = 0;
  for (auto& line : layout.lines) {
    left = std::min(left, line.x);
    right = std::max(right, line.x + line.width);
  }
  // The height left over, negative if the text is too tall. With a size of 100, no margins and a
  // text of 40 it is 60, so a text in the middle starts at 30. A wrapped text that is too tall
  // starts at the top whatever its alignment.
  const float rest = size.y - label.margin.top - label.margin.bottom - layout.size.h;
  const float top = label.vertical == VerticalAlign::TOP || (label.wrap && rest < 0) ? 0
                    : label.vertical == VerticalAlign::MIDDLE                        ? rest / 2
                                                                                     : rest;
  const float x = box.w / size.x, y = box.h / size.y;
  // With a spacing of 1.5 and a size of 20 this is 5 at either end, so the height shrinks by 10.
  // Without it, texts would seem to touch where only empty space does.
  const float air = (label.lineSpacing - 1) * label.fontSize / 2;  // above and below the characters
  return {box.x + (label.margin.left + left) * x, box.y + (label.margin.top + top + air) * y,
          (right - left) * x, std::max(0.f, layout.size.h - 2 * air) * y};
}

class Check {
 public:
  std::vector<LayoutFault> Run() {
    for (auto& canvas : Canvas::InOrder()) {
      ++_surface;
      Collect(*canvas->object(), {});
    }
    for (auto& piece : _pieces)
      if (piece.text) CheckText(piece);
    for (auto& control : World::current->All<Selectable>()) CheckControl(*control);
    return std::move(_faults);
  }

 private:
  // `above` is a copy: what an object changes in it holds for its children but not for its
  // siblings.
  void Collect(const SceneObject& object, Above above) {
    if (!object.active()) return;
    const auto element = object.Get<Element>();
    if (!element) return;
    // Groups multiply: .5 within .15 gives .075, which hides everything below.
    if (auto group = object.Get<CanvasGroup>()) above.alpha *= group->alpha;
    if (above.alpha < .1f) return;
    const Rect place = element->OnScreen();
    if (auto graphic = object.Get<Graphic>(); graphic && graphic->enabled() && graphic->color.a > 25)
      Add(object, *graphic, place, above);
    // Set after Add(), so that a mask cuts the children but not the object's own picture.
    if (object.Get<RectMask>()) above.mask = above.mask.Common(place);
    // A canvas with its own sorting isn't drawn at this place in the order, so it is not collected
    // here.
    for (int i = 0; i < object.childCount(); ++i)
      if (auto canvas = object.child(i)->Get<Canvas>(); !canvas || !canvas->overrideSorting)
        Collect(*object.child(i), above);
  }
  // Changes `above` when the piece is a ground, so that the children of the object stand on it.
  // The piece itself keeps the ground from further up.
  void Add(const SceneObject& object, Graphic& graphic, Rect place, Above& above) {
    Piece piece{&object, place, {}, {}, false, false, above.ground, _surface};
    if (auto label = object.Get<Label>()) {
      if (label->text.empty() || IsSymbol(*label)) return;
      piece.text = label;
      piece.place = PlaceOfText(*label, place);
    } else if (auto image = object.Get<Image>()) {
      const bool hasPicture = image->sprite || image->overrideSprite || !image->address.empty();
      // A picture counts as opaque without a look at its pixels; a plain box needs both ends of
      // its gradient opaque.
      piece.isGround = above.alpha > .9f && graphic.color.a >= OPAQUE &&
                       (hasPicture || (image->look.top.a >= OPAQUE && image->look.bottom.a >= OPAQUE));
      piece.isVeil = IsInside(SCREEN, place) && image->look.top.a >= OPAQUE / 2;
    }
    piece.shown = piece.place.Common(above.mask);
    if (piece.shown.empty()) return;
    // The index that push_back() is about to give. An index stays right while the vector grows, a
    // pointer would not.
    if (piece.isGround) above.ground = int(_pieces.size());
    _pieces.push_back(piece);
  }

  // `piece` must be the element of _pieces itself and not a copy, because the search for later
  // pieces starts at its address.
  void CheckText(const Piece& piece) {
    Label& label = *piece.text;
    const bool isTyped = bool(piece.object->parent()->Get<InputField>());  // it follows the caret
    // A label that shows only some of its characters is not judged, nor is one that is wholly
    // covered.
    if (label.maxVisibleCharacters >= 0 || isTyped || IsHidden(piece, piece.shown)) return;
    const std::string words = label.PlainText().substr(0, 60);
    const Rect box = piece.object->Get<Element>()->OnScreen();
    if (label.Layout().cut || (label.overflow == Overflow::CUT && !IsInside(piece.place, box)))
      Tell(*piece.object, "the text is cut: " + words);
    if (std::ranges::any_of(label.Layout().characters, &TextLayout::Character::through))
      Tell(*piece.object, "a tag that a player wrote has an effect: " + words);
    if (piece.ground >= 0) {
      const Piece& ground = _pieces[piece.ground];
      // Only a text that is partly on its ground hangs out: on a ground from 0 to 100, one from 90
      // to 130 is told of, one from 120 to 160 is not.
      if (!IsInside(piece.shown, ground.place) && !piece.shown.Common(ground.place).empty())
        Tell(*piece.object, "the text hangs out of " + ground.object->name + ": " + words);
    }
    // Looking only at later pieces tells of each pair once. A veil ends the search, since what
    // comes after it lies above the darkened part.
    for (auto* other = &piece + 1; other != _pieces.data() + _pieces.size() && !other->isVeil; ++other) {
      // The same words twice, one over the other, are no fault.
      if (!other->text || other->surface != piece.surface || other->text->text == label.text) continue;
      if (other->object->parent() == piece.object->parent() || IsFlying(*other->object)) continue;
      const Rect both = piece.shown.Common(other->shown);
      // The overlap has to exceed the tolerance both ways, and no later ground may cover it.
      if (both.w <= TOLERANCE || both.h <= TOLERANCE || IsHidden(piece, both)) continue;
      Tell(*piece.object,
           "the text runs over another: " + words + " / " + other->text->PlainText().substr(0, 60));
    }
  }
  // A single ground has to cover the whole part; two that cover it only together don't count.
  bool IsHidden(const Piece& piece, Rect part) const {  // by something that is drawn later
    return std::any_of(&piece + 1, _pieces.data() + _pieces.size(),
                       [&](auto& later) { return later.isGround && IsInside(part, later.shown); });
  }
  // Starts from the last piece drawn for the object or anything below it. An object with no piece
  // counts as not hidden.
  bool IsHidden(const SceneObject& object, Rect place) const {
    const auto isPart = [&](auto& piece) { return piece.object == &object || piece.object->IsBelow(object); };
    const auto last = std::find_if(_pieces.rbegin(), _pieces.rend(), isPart);
    return last != _pieces.rend() && IsHidden(*last, place);
  }

  void CheckControl(const Selectable& control) {
    const auto element = control.Get<Element>();
    if (!element || !control.enabled() || !control.IsInteractable() || !control.running()) return;
    // Starts at the control itself. Each group is judged alone here, while Collect() multiplies
    // them.
    for (auto* object = control.object().get(); object; object = object->parent().get())
      if (auto group = object->Get<CanvasGroup>(); group && (group->alpha < .1f || !group->blocksTouches))
        return;
    const Rect place = element->OnScreen();
    const bool isAside = place.Common(SCREEN).empty();  // it has slid out
    const bool isBehindAll = place.w >= SCREEN.w && place.h >= SCREEN.h;
    // A button as large as the screen is left out, as others may well lie on it.
    if (isAside || isBehindAll || CanScrollTo(*element)) return;
    const Vector2 middle{place.x + place.w / 2, place.y + place.h / 2};
    if (!SCREEN.Has(middle)) return Tell(*control.object(), "the button lies outside of the screen");
    if (PlaceToTouch(*element) || IsMasked(control, middle)) return;
    // Places count from the top, Hit() from the bottom, so the height is turned round.
    const auto hit = Interface::Hit({middle.x, Interface::HEIGHT - middle.y});
    if (hit && !MayCover(*hit, control, place))
      Tell(*control.object(), "the button is covered by " + hit->object()->name);
  }
  // Covers that are no fault: another canvas, a part of the button or its parent, something over a
  // button that is hidden anyway, and the cases below.
  bool MayCover(const Element& above, const Selectable& control, Rect place) const {
    const auto cover = above.object(), covered = control.object();
    if (cover->GetInParents<Canvas>() != covered->GetInParents<Canvas>() || cover->IsBelow(*covered) ||
        covered->IsBelow(*cover) || IsHidden(*covered, place))
      return true;
    // Under a veil it is closed; under a button it waits until that has closed what it belongs to.
    const auto isWhollyBelow = [&](const Component& one) {
      return IsInside(place, one.Get<Element>()->OnScreen());
    };
    const auto image = cover->Get<Image>();
    const auto button = cover->GetInParents<Selectable>();
    return IsInside(SCREEN, above.OnScreen()) ||
           (image && image->look.top.a >= OPAQUE / 2 && isWhollyBelow(*image)) ||
           (button && (cover->Get<FigureGraphic>() || isWhollyBelow(*button)));  // a figure walks on
  }
  // The control's own mask counts as well; one mask that leaves out the place is enough.
  static bool IsMasked(const Selectable& control, Vector2 place) {
    for (auto object = control.object(); object; object = object->parent())
      if (object->Get<RectMask>() && !object->Get<Element>()->OnScreen().Has(place)) return true;
    return false;
  }
  static bool CanScrollTo(const Element& element) {  // or drag it here
    for (auto object = element.object()->parent(); object; object = object->parent())
      if (object->Get<DragHandler>() || object->Get<SugorokuBoard>()) return true;
    return false;
  }

  // Walks up to the root and puts each name in front, as in Root/Box/Label. The look comes from
  // the nearest object with a component that has a template file; higher ones are then ignored.
  void Tell(const SceneObject& object, std::string what) {
    std::string path = object.name, look;
    for (auto* at = &object; at; at = at->parent().get()) {
      if (at != &object) path = at->name + "/" + path;
      if (look.empty())
        at->EachComponent([&](Component& component) {
          if (const auto name = Kinds::NameOf(component); TemplateFile::Find(name)) look = name;
        });
    }
    // Line breaks within a text become spaces, so that each fault stays on one line.
    _faults.push_back({Replace(std::move(what), "\n", " "), std::move(path), std::move(look)});
  }

  std::vector<Piece> _pieces;
  std::vector<LayoutFault> _faults;
  int _surface = 0;
};
}  // namespace

// A new Check for each call, as Run() only adds to its lists and gives the faults away.
std::vector<LayoutFault> FindLayoutFaults() { return Check().Run(); }
}  // namespace Sample
