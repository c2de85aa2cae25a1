#include "Engine/Figure/FigureModel.h"

#include <strings.h>

#include <set>

#include "Engine/Data/WordLine.h"

namespace Engine {
FigureModel::FigureModel(const std::string& text, Picture p) : picture(std::move(p)) {
  std::map<std::string, Image> named;
  std::map<std::string, int> lineNames;
  auto addChannel = [&](float start, FigureLayer layer) {
    rest.push_back(start);
    owner.push_back(layer);
    return int(rest.size()) - 1;
  };
  EachWordLine(text, [&](const WordLine& w) {
    auto bone = [&](const std::string& name) {
      int b = FindBone(name);
      if (b < 0) w.Fail("no bone " + name);
      return b;
    };
    auto channel = [&](const std::string& name) {
      auto c = Channels(name);
      if (c.empty()) w.Fail("no channel " + name);
      return c[0];
    };
    if (w[0] == "bone") {
      Bone b{w[1], w[2] == "-" ? -1 : bone(w[2]), {w.Number(3), w.Number(4)}};
      if (b.name.ends_with(".L"))
        b.out = -1;
      else if (b.name.ends_with(".R"))
        b.turn = -1;
      if (auto s = SplitWords(w.Option("spring"), ','); s.size() == 4)
        b.pull = ToNumber(s[0]), b.damp = ToNumber(s[1]), b.limit = ToNumber(s[2]), b.hang = ToNumber(s[3]);
      b.channel = addChannel(0, FigureLayer::BODY);
      for (float v : {0.f, 0.f, 1.f, 1.f}) addChannel(v, FigureLayer::BODY);
      bones.push_back(b);
    } else if (w[0] == "param") {
      auto layer = w[2] == "up" ? FigureLayer::UP : w[2] == "low" ? FigureLayer::LOW : FigureLayer::BODY;
      parameters.push_back({w[1], layer, w.Number(3), addChannel(w.Number(3), layer)});
    } else if (w[0] == "rest") {
      for (int c : Channels(w[1])) rest[c] = w.Number(2);
    } else if (w[0] == "drive") {
      for (int c : Channels(w[2])) drives.push_back({channel(w[1]), c, w.Number(3)});
    } else if (w[0] == "image") {
      named[w[1]] = {{w.Number(2), w.Number(3), w.Number(4), w.Number(5)},
                     {w.Number(6), w.Number(7), w.Number(8), w.Number(9)}};
    } else if (w[0] == "curve") {
      Line line{bone(w[2]), {}, {}};
      for (size_t i = 3; i < w.size(); ++i) line.points.push_back(ToPoint(w[i]));
      lineNames[w[1]] = int(lines.size());
      lines.push_back(line);
    } else if (w[0] == "key") {
      Line::Key k;
      for (auto& f : SplitWords(w[1], '*'))
        k.factors.push_back(f[0] == '!' ? ~channel(f.substr(1)) : channel(f));
      for (size_t i = 2; i < w.size(); ++i) k.move.push_back(ToPoint(w[i]));
      if (lines.empty() || k.move.size() != lines.back().points.size())
        w.Fail("number of points differs from the curve's");
      lines.back().keys.push_back(k);
    } else if (w[0] == "hit") {
      hits.push_back({w[1], bone(w[2]), {w.Number(3), w.Number(4), w.Number(5), w.Number(6)}});
    } else {
      static const std::map<std::string, Part::Kind, std::less<>> kinds{{"pic", Part::PIC},
                                                                        {"bend", Part::BEND},
                                                                        {"stroke", Part::STROKE},
                                                                        {"gap", Part::GAP},
                                                                        {"fit", Part::FIT}};
      auto kind = kinds.find(w[0]);
      if (kind == kinds.end()) w.Fail("unknown word " + w[0]);
      auto image = named.find(w[1]);
      if (image == named.end()) w.Fail("no image " + w[1]);
      Part part{kind->second, w[1], w.Option("skin"), int(images.size()), {}};
      images.push_back(image->second);
      for (size_t i = 2, n = 0; i < w.size(); ++i)
        if (auto line = lineNames.find(w[i]); line != lineNames.end() && n < 2)
          part.line[n++] = line->second;
        else
          part.bones.push_back(bone(w[i]));
      bool curved = part.kind == Part::STROKE || part.kind == Part::GAP || part.kind == Part::FIT;
      if (!curved && part.bones.empty()) w.Fail("a bone is missing");
      if (part.kind == Part::BEND && (part.bones.size() < 2 || part.bones.size() > 7))
        w.Fail("2 to 7 joints are needed");
      if (auto n = w.Option("name"); !n.empty()) part.name = n;
      part.width = ToNumber(w.Option("w"));
      part.knee = ToNumber(w.Option("knee"));
      if (auto a = w.Option("alpha"); !a.empty()) {
        part.less = a[0] == '!';
        part.alpha = channel(a.substr(part.less));
      }
      parts.push_back(part);
    }
  });
}
int FigureModel::FindBone(std::string_view name) const {
  for (size_t i = 0; i < bones.size(); ++i)
    if (bones[i].name == name) return int(i);
  return -1;
}
std::vector<int> FigureModel::Channels(const std::string& name) const {
  std::vector<int> out;
  for (auto& n : {name, name + ".L", name + ".R"})
    for (auto& p : parameters)
      if (strcasecmp(p.name.c_str(), n.c_str()) == 0) out.push_back(p.channel);
  if (!out.empty()) return out;
  std::string bone = name;
  int part = 2;
  constexpr std::string_view kParts[] = {".x", ".y", ".r", ".sx", ".sy"};
  for (int i = 0; i < 5; ++i)
    if (name.size() > kParts[i].size() && name.ends_with(kParts[i])) {
      part = i;
      bone = name.substr(0, name.size() - kParts[i].size());
    }
  for (auto& n : {bone, bone + ".L", bone + ".R"})
    if (int b = FindBone(n); b >= 0) out.push_back(bones[b].channel + part);
  return out;
}
std::vector<std::string> FigureModel::Skins() const {
  std::set<std::string> names;
  for (auto& p : parts)
    if (!p.skin.empty()) names.insert(p.skin);
  return {names.begin(), names.end()};
}
bool FigureModel::SameNumbers(const FigureModel& o) const {
  return std::ranges::equal(bones, o.bones, {}, &Bone::name, &Bone::name) &&
         std::ranges::equal(parameters, o.parameters, {}, &Parameter::name, &Parameter::name);
}
}  // namespace Engine
