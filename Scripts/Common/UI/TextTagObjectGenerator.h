// Lays out the tagged texts of help pages and news: headlines, subtitles, rules, pictures, tables and
// paragraphs.
#pragma once
#include "Engine/Engine.h"

class TextTagObjectGenerator : public Engine::Component {
 public:
  using Images = Engine::Map<std::string, Engine::Picture>;  // by name
  void Init(std::string resourceFolder, const std::string& text, Engine::Ptr<Engine::SceneObject> root,
            const Images& loaded = {});
  static std::string ConversionHtmlToRichTextTag(std::string text);

 private:
  void Image(const std::string& folder, std::string line, const Images& loaded);
  void Table(std::string line);
  Engine::Ptr<Engine::SceneObject> _root;
};
