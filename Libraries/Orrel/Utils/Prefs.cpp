/*
 * Turns values and records into small XML documents and back, and keeps them in the device's
 * preferences as Base64. Saving builds the document with Write and hands it to Store; loading gets
 * the text from Find and passes it to Read. The root element's name is the kind of the value, and
 * reading checks it before any content is used. No state is held here between calls.
 */
#include "Libraries/Orrel/Utils/Prefs.h"

#include <pugixml.hpp>
#include <sstream>

#include "Engine/Data/Cipher.h"
#include "Engine/Data/Json.h"
#include "Engine/Device/Preferences.h"

using namespace Engine;

static std::string ToText(const pugi::xml_document& document) {
  std::ostringstream out;
  document.save(out, "", pugi::format_raw | pugi::format_write_bom, pugi::encoding_utf8);
  return out.str();
}
static pugi::xml_node Root(pugi::xml_document& document, std::string_view kind) {
  auto declaration = document.append_child(pugi::node_declaration);
  declaration.append_attribute("version") = "1.0";
  declaration.append_attribute("encoding") = "utf-8";
  return document.append_child(std::string(kind).c_str());
}
std::string Prefs::Write(std::string_view kind, const std::string& text) {
  pugi::xml_document document;
  Root(document, kind).text().set(text.c_str());
  return ToText(document);
}
// Each field becomes a child element named after it, so the order of the fields may change without
// harm to stored records, but a renamed field no longer finds its old value.
std::string Prefs::Write(std::string_view kind, const Fields& fields) {
  pugi::xml_document document;
  auto root = Root(document, kind);
  for (auto& field : fields.table->fields) {  // lists and records inside stand as JSON
    std::string json;
    field.type->write(static_cast<char*>(fields.of) + field.offset, json);
    auto node = root.append_child(std::string(field.name).c_str());
    // Only lists and records get the mark. A text such as [x] arrives here in quotes, so it takes
    // the other branch and is stored as plain text without them.
    if (json.starts_with('[') || json.starts_with('{'))
      node.append_attribute("json") = true;
    else if (json.starts_with('"'))
      json = Json::Read(json).ToText();
    node.text().set(json.c_str());
  }
  return ToText(document);
}
static pugi::xml_node Open(pugi::xml_document& document, const std::string& text, std::string_view kind) {
  // By default pugixml drops text that is only white space; this option keeps it where it is the
  // sole content of an element, so a stored " " comes back as it was.
  auto result =
      document.load_buffer(text.data(), text.size(), pugi::parse_default | pugi::parse_ws_pcdata_single);
  if (!result) throw DataError(std::string("stored value: ") + result.description());
  auto root = document.document_element();
  // Asking for an int where a string was saved ends here, with an error instead of a wrong
  // conversion.
  if (root.name() != kind)
    throw DataError("stored value is a " + std::string(root.name()) + ", not a " + std::string(kind));
  return root;
}
std::string Prefs::Read(const std::string& text, std::string_view kind) {
  pugi::xml_document document;
  return Open(document, text, kind).text().get();
}
void Prefs::Read(const std::string& text, std::string_view kind, const Fields& fields) {
  pugi::xml_document document;
  auto root = Open(document, text, kind);
  // A field without an element keeps the value that the record already has, so records stored
  // before a field was added still load.
  for (auto& field : fields.table->fields)
    if (auto node = root.child(std::string(field.name).c_str())) {
      std::string value = node.text().get();
      // The presence of the mark decides, not its value.
      field.type->read(static_cast<char*>(fields.of) + field.offset,
                       node.attribute("json") ? Json::Read(value) : Value(value));
    }
}
void Prefs::Store(std::string_view key, const std::string& document) {
  Preferences::Set(key, ToBase64(document));
}
bool Prefs::Find(std::string_view key, std::string& document) {
  auto stored = Preferences::Find(key);
  if (stored) document = FromBase64(*stored);
  return bool(stored);
}
bool Prefs::HasKey(std::string_view key) { return bool(Preferences::Find(key)); }
void Prefs::DeleteKey(std::string_view key) { Preferences::Remove(key); }
void Prefs::DeleteAll() { Preferences::Clear(); }
