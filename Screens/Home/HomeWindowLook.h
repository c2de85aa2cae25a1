// The panel that the home screen's own windows are composed on.
#pragma once
#include "Engine/Ui/Make.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetType.h"
#include "Scripts/Common/Icon/ItemIcon.h"

namespace HomeWindowLook {
using Node = Engine::Ptr<Engine::SceneObject>;
using Text = Engine::Ptr<Engine::Label>;

Node Panel(Node window, Engine::Vector2 size,
           const std::string& title);  // a panel in the middle with its heading
Text Write(const char* name, Node parent, Engine::Vector2 from, Engine::Vector2 size,
           const Engine::Make::TextLook& look,
           const std::string& text = "");  // places are from the top left, y down
Engine::Ptr<Engine::Image> Card(const char* name, Node parent, Engine::Vector2 from, Engine::Vector2 size);
Engine::Ptr<Engine::Image> Item(Node parent, Engine::Vector2 from, float size, int itemId);
Engine::Ptr<Engine::Button> FootButton(const char* name, Node parent, float x, const char* caption,
                                       Engine::Make::Face face,
                                       float width = 340);  // at the foot of the panel; x from its middle
Engine::Ptr<Engine::Element> Put(Engine::Ptr<Engine::Element> e, Engine::Vector2 from, Engine::Vector2 size);
}  // namespace HomeWindowLook
