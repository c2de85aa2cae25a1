// A class without a template file gets a plain one, written from its fields: they stand one below the other,
// and the buttons side by side at the foot.
#include "Engine/Ui/AutoLayout.h"

#include "Engine/Ui/LayoutWords.h"
#include "Engine/Ui/TemplateBuilder.h"
#include "Engine/Ui/TemplateFile.h"

namespace Engine {
namespace {
using Layout::In;
constexpr int LIST_LENGTH = 3;  // of a field that takes any number

std::string CaptionText(std::string_view name) {
  const std::string text = CaptionFor(name).text;
  return text.empty() ? std::string(name) : text;
}
// The kind of line for a type of field, and its options.
std::pair<const char*, const char*> LineFor(std::string_view type, std::string_view name) {
  if (type.ends_with("Button"))
    return {"button", Layout::Any(Layout::Split(name), "no cancel close back") ? "face=white" : ""};
  if (type == "Label") return {"message", ""};
  if (type == "Image") return {"image", "size=160 aspect"};
  if (type == "Toggle") return {"check", ""};
  if (type == "Slider") return {"slider", ""};
  if (type == "InputField") return {"input", ""};
  if (type == "Dropdown") return {"dropdown", ""};
  if (type == "ScrollView" || type.ends_with("List")) return {"scroll", "h=480"};
  if (In(type, "SceneObject Element Flow")) return {"column", "vanishes"};
  return {"part", ""};
}
std::string PlainTemplate(const Component& root, const std::string& className) {
  std::string body, buttons;
  for (auto& field : root.GetFields().table->fields) {
    const std::string_view type = field.type->component;
    if (type.empty() || In(type, "Canvas CanvasGroup Animator")) continue;
    const auto [kind, options] = LineFor(type, field.name);
    const std::string line = Format("  {0} {1} \"{2}\" {3} times={4}\n", kind, field.name,
                                    type == "Label" ? "" : CaptionText(field.name), options,
                                    field.type->count ? field.type->count : LIST_LENGTH);
    type.ends_with("Button") ? buttons += "  " + line : body += line;
  }
  const std::string head = className.ends_with("Window") ? Format("window \"{0}\"\n", CaptionText(className))
                                                         : "column gap=16 along=centre\n";
  return head + body + "  footer\n" + buttons;
}
}  // namespace

void AutoLayout(Ptr<Component> root) {
  const std::string className = Kinds::NameOf(*root);
  if (!TemplateFile::Find(className))
    TemplateFile::Add(className + ".template", PlainTemplate(*root, className));
  BuildOwnLook(root, "");
}
}  // namespace Engine
