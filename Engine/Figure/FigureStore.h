// Figures by address: a text and a picture if there are files, else drawn by whoever can.
#pragma once
#include "Engine/Figure/Figure.h"

namespace Engine {
struct FigureAsset {
  std::shared_ptr<const FigureModel> model;
  std::shared_ptr<FigureMotions> motions;
  float mix = .2f;  // seconds from one motion to the next where nobody says otherwise
  std::shared_ptr<Figure> Make() const { return std::make_shared<Figure>(model, motions); }
};
using FigureRef = std::shared_ptr<const FigureAsset>;

class Figures {
 public:
  // None when nobody knows the address. Shared as long as somebody holds it. ADDRESS@2: drawn twice as fine.
  static FigureRef Load(const std::string& address);
  static Task<FigureRef> LoadAsync(std::string address);  // drawn on another thread
  static std::string motions;                             // the file with the table of motions
  // `REGISTER Figures::Drawer("UnitSkeleton/", [](const std::string& address) { … });`
  class Drawer {
   public:
    using Draw = std::shared_ptr<FigureModel> (*)(const std::string& address);
    Drawer(const char* prefix, Draw draw);

   private:
    friend class Figures;
    const char* _prefix;
    Draw _draw;
    const Drawer* _next;
    static const Drawer* first;
  };

 private:
  static std::shared_ptr<FigureModel> Draw(const std::string& address);
};
}  // namespace Engine
