// What the options of a template's line do to its object: place, flow, look, text, and fields of data.
#pragma once
#include "Engine/Ui/Make.h"
#include "Engine/Ui/TemplateFile.h"

namespace Engine {
class TemplateOptions {
 public:
  explicit TemplateOptions(const TemplateLine& line) : _line(line) {}
  // `content` holds the flow, `label` the text: for most kinds they belong to the object itself.
  void Apply(SceneObject& object, SceneObject& content, Ptr<Label> label, bool isRoot) const;

  // Values of options that the kind of a line reads.
  std::string Text(const char* key, std::string otherwise = "") const;
  float Number(const char* key, float otherwise) const;
  Color Colour(const char* key, Color otherwise) const;
  Make::Face Face() const;
  std::string SymbolName(std::string name) const;  // checked

  void Set(void* field, const FieldType& type, const std::string& text) const;  // a field of plain data

 private:
  void ApplyPlace(Element& element, bool isRoot) const;
  bool ApplyToElement(Element& element, const std::string& key, const std::string& value) const;
  bool ApplyToFlow(SceneObject& object, const std::string& key, const std::string& value) const;
  bool ApplyToImage(SceneObject& object, const std::string& key, const std::string& value) const;
  bool ApplyToLabel(Ptr<Label> label, const std::string& key, const std::string& value) const;
  bool ApplyToObject(SceneObject& object, const std::string& key, const std::string& value) const;

  float ToNumber(const std::string& text) const;
  Vector2 ToPair(const std::string& text) const;  // one number stands for both
  Sides ToSides(const std::string& text) const;   // all; x,y; left,top,right,bottom
  Color ToColour(const std::string& text) const;
  BoxStyle ToLook(const std::string& name) const;
  template <class E>
  E ToEnum(const std::string& word) const;

  const TemplateLine& _line;
};
}  // namespace Engine
