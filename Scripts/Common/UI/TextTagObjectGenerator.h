// Lays out the tagged texts of help pages and news: headlines, subtitles, rules, pictures, tables and
// paragraphs.
#pragma once
#include "Engine/Engine.h"

class TextTagObjectGenerator : public Engine::Component {
 public:
  using Images = Engine::Map<std::string, Engine::Picture>;  // by name
  // Pictures that are not among `loaded` are downloaded from the folder, and show when they arrive.
  void Init(const std::string& resourceFolder, const std::string& text, Engine::Ptr<Engine::SceneObject> root,
            const Images& loaded = {});
  static std::string ConversionHtmlToRichTextTag(std::string text);

 private:
  void ParseImageTag(const std::string& folder, const std::string& line, const Images& loaded);
  void ParseTableTag(const std::string& line);
  Engine::Ptr<Engine::SceneObject> _root;
};
