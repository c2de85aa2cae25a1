#include "Libraries/Orrel/Skerry/Scripts/ScriptParams.h"

using namespace Engine;

std::optional<std::string> ScriptParams::Text(const std::string& key) const {
  auto value = Values.find(key);
  return value == Values.end() ? std::nullopt : std::optional(value->second);
}
std::optional<std::string> ScriptParams::Name(const std::string& key) const {
  return Text(key).transform(ScriptEngineCore::Text2Name);
}
std::optional<int> ScriptParams::Int(const std::string& key) const {
  return Text(key).transform([this](const std::string& text) { return _engine->Text2Int(text); });
}
std::optional<float> ScriptParams::Float(const std::string& key) const {
  return Text(key).transform([this](const std::string& text) { return _engine->Text2Float(text); });
}
std::optional<bool> ScriptParams::Bool(const std::string& key) const {
  return Text(key).transform(ScriptEngineCore::Text2Bool);
}
std::optional<Vector3> ScriptParams::Vector(const std::string& key) const {
  return Text(key).transform([this](const std::string& text) { return _engine->Text2Vector3(text); });
}
std::optional<Tint> ScriptParams::Color(const std::string& key) const {
  return Text(key).transform(ScriptEngineCore::Text2Color);
}
std::optional<Tint> ScriptParams::FullColor(const std::string& key) const {
  constexpr size_t DIGITS = 8;
  return Text(key).value_or("").size() == DIGITS ? Color(key) : std::nullopt;
}
std::vector<Vector3> ScriptParams::Vectors(const std::string& key) const {
  std::vector<Vector3> vectors;
  if (auto list = Text(key))
    for (auto& vector : Split(Cut(*list, 1, LengthOf(*list) - 2), ")("))
      vectors.push_back(_engine->Text2Vector3(vector));
  return vectors;
}
std::vector<float> ScriptParams::Floats(const std::string& key) const {
  std::vector<float> numbers;
  if (auto list = Text(key))
    for (auto& number : Split(*list, ScriptEngineCore::COMMA_SEP))
      numbers.push_back(_engine->Text2Float(number));
  return numbers;
}
