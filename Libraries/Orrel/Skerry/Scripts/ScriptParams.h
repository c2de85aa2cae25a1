// The key=value parameters of one command, read as the types that scripts know. A key that is absent gives
// none; a value of the wrong form is an error.
#pragma once
#include "Libraries/Orrel/Skerry/Scripts/ScriptEngineCore.h"

class ScriptParams {
 public:
  ScriptParams(const ScriptEngineCore& engine, const ScriptEngineCore::Args& args, size_t first)
      : Values(ScriptEngineCore::GetKeyValueParams(args, first)), _engine(&engine) {}

  std::optional<std::string> Text(const std::string& key) const;
  std::optional<std::string> Name(const std::string& key) const;  // with its quoted blanks
  std::optional<int> Int(const std::string& key) const;
  std::optional<float> Float(const std::string& key) const;
  std::optional<bool> Bool(const std::string& key) const;
  std::optional<Engine::Vector3> Vector(const std::string& key) const;
  std::optional<Engine::Tint> Color(const std::string& key) const;
  std::optional<Engine::Tint> FullColor(const std::string& key) const;  // none unless it has eight digits
  std::vector<Engine::Vector3> Vectors(const std::string& key) const;   // (100,0)(200,50)
  std::vector<float> Floats(const std::string& key) const;              // 30,0,-15
  template <class E>
  std::optional<E> Enum(const std::string& key) const {
    return Text(key).transform([](const std::string& name) { return E(NamesOf(E{}).Parse(name)); });
  }
  std::string Method() const { return Text("method").value_or(""); }

  const ScriptEngineCore::KeyValues Values;

 private:
  const ScriptEngineCore* _engine;
};

// The value, or the command fails with the message.
template <class T>
T Required(std::optional<T> value, const char* message) {
  if (!value) throw ScriptEngineException(message);
  return std::move(*value);
}
