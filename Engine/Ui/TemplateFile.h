// The text of authored templates: trees of lines, with their abbreviations written out. See Templates.md.
#pragma once
#include <optional>
#include <string>
#include <vector>

#include "Engine/Data/Map.h"

namespace Engine {
struct TemplateLine {  // kind [names] ["text"] [flag ...] [key=value ...]
  std::string place;   // file and line
  std::string kind, names, text;
  Map<std::string, std::string> options;  // a flag has an empty value
  std::vector<TemplateLine> children;

  const std::string* Option(const std::string& key) const { return options.Find(key); }
  [[noreturn]] void Fail(const std::string& why) const;  // a LayoutError
};

class TemplateFile {
 public:
  // A file with a root line is the look of the class that it is named after, and its definitions are its own.
  // One without shares its definitions with all.
  static void Add(const std::string& path, const std::string& text);
  static const TemplateFile* Find(std::string_view className);
  static std::vector<std::string> Classes();

  // The root with definitions, repeats and conditions written out. `text` is what `$text` stands for.
  TemplateLine Root(const std::string& text) const;

 private:
  static TemplateFile Read(const std::string& path, const std::string& text);

  using Lines = std::vector<TemplateLine>;
  using Arguments = Map<std::string, std::string>;
  struct Call {
    Arguments arguments;
    const Lines& slot;
    int depth;
    std::string use;  // the place for which a definition is written out: errors name it before their own
  };
  void Expand(const TemplateLine& line, const Call& call, Lines& out) const;
  void ExpandOnce(const TemplateLine& line, const Call& call, Lines& out) const;
  void Insert(const Lines& body, Arguments arguments, const TemplateLine& use, int depth, Lines& out) const;

  Lines _root;  // one or none
  Map<std::string, TemplateLine> _definitions;
};
}  // namespace Engine
