// Sets a field that the code leaves to the template, by its name.
#pragma once
#include "Engine/Core/Scene.h"

template <class T, class P>
void SetField(Engine::Ptr<T> component, std::string_view name, const P& value) {
  auto fields = component->GetFields();
  for (auto& field : fields.table->fields)
    if (field.name == name) {
      *reinterpret_cast<P*>(static_cast<char*>(fields.of) + field.offset) = value;
      return;
    }
  throw std::logic_error("no field " + std::string(name));
}
