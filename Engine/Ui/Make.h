// Ready-made controls in the look of the house. The automatic layout is put together from them; use them
// wherever code builds a part of the interface itself.
#pragma once
#include "Engine/Ui/Button.h"
#include "Engine/Ui/Canvas.h"
#include "Engine/Ui/InputField.h"
#include "Engine/Ui/ScrollView.h"

namespace Engine::Make {
using Parent = Ptr<SceneObject>;

Ptr<Element> Node(std::string name, Parent parent, Vector2 size = {0, 0});
Ptr<Flow> Line(std::string name, Parent parent, Direction direction, float gap = 0, Sides padding = {});

struct TextLook {
  float size = 28;
  Weight weight = Weight::MEDIUM;
  Color color = Palette::INK;
  Align align = Align::LEFT;
  bool wrap = false;
  float lineSpacing = 1.35f;
  float outline = 0;
  Color outlineColor{70, 50, 100};
};
void Apply(Label& label, const TextLook& look);
Ptr<Label> Text(std::string name, Parent parent, std::string text, const TextLook& look = {});
Ptr<Label> Icon(std::string name, Parent parent, const std::string& symbol, float size,
                Color color = Palette::PINK);
Ptr<Image> Box(std::string name, Parent parent, const BoxStyle& look, Vector2 size = {0, 0});

enum class Face { PINK, WHITE, MINT };
BoxStyle FaceOf(Face face, float radius = 46);
Color InkOn(Face face);
BoxStyle CardLook(), ChipLook(uint8_t opacity = 235), PanelLook();

// Give an object the look of a button; it still needs the component that reacts. A label that is there
// already becomes the caption.
void FaceButton(Parent object, std::string caption, Face face = Face::PINK, const std::string& symbol = "",
                Ptr<Label> text = {});  // 92 high
void FaceRound(Parent object, const std::string& symbol, float size = 88, Color ink = Palette::DEEP);
void FaceTile(Parent object, std::string caption, const std::string& symbol, float size = 112,
              Ptr<Label> text = {});
Ptr<SceneObject> Dot(Parent parent);  // red, at the upper right corner: something is new

Ptr<Engine::Button> Button(std::string name, Parent parent, std::string caption, Face face = Face::PINK,
                           const std::string& symbol = "");
Ptr<Engine::Button> Round(std::string name, Parent parent, const std::string& symbol, float size = 88);
Ptr<Engine::Button> Tile(std::string name, Parent parent, std::string caption, const std::string& symbol,
                         float size = 112);
Ptr<Toggle> CheckBox(std::string name, Parent parent, std::string caption);
Ptr<Toggle> Switch(std::string name, Parent parent);
Ptr<Toggle> Tab(std::string name, Parent parent, std::string caption, Ptr<ToggleGroup> group);
Ptr<Engine::Slider> Slider(std::string name, Parent parent);
Ptr<Image> Gauge(std::string name, Parent parent, Color color,
                 float height = 20);  // the part that fills: fillAmount
Ptr<InputField> Field(std::string name, Parent parent, std::string placeholder);
Ptr<Engine::Dropdown> Dropdown(std::string name, Parent parent);
// A window onto a column (or grid) of things: `content` has the flow.
Ptr<ScrollView> Scroll(std::string name, Parent parent, Direction direction = Direction::COLUMN,
                       float gap = 14);

// The parts of controls, for components that are already there.
void Dress(Engine::Slider& slider), Dress(InputField& field, std::string placeholder),
    Dress(Engine::Dropdown& dropdown), Dress(ScrollView& view, Direction direction, float gap),
    DressCheckBox(Toggle& toggle, std::string caption, Ptr<Label> text = {}),
    DressTab(Toggle& toggle, std::string caption);
void DressSwitch(Toggle& toggle);
void DressIcon(Label& label, const std::string& symbol, float size, Color color = Palette::PINK);
void DressGauge(Image& fill, Color color);  // with a track behind it
}  // namespace Engine::Make
