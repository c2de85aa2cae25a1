/*
 * Builds a figure's tables from text, one line at a time, and resolves names to indexes as it
 * goes. A line can therefore refer only to bones, channels, images and curves from lines above it.
 * Bones and parameters each claim slots in rest and owner, and those slot numbers are what drives,
 * factors and motions use later. The names of images and curves are needed just while reading and
 * vanish with the reader.
 */
#include "Engine/Figure/FigureModel.h"

#include <strings.h>

#include <set>

#include "Engine/Data/WordLine.h"

namespace Engine {
namespace {
// Fills a model from the lines of its table.
class ModelReader {
 public:
  explicit ModelReader(FigureModel& to) : _to(to) {}
  void Read(const WordLine& line) {
    static const std::map<std::string, void (ModelReader::*)(const WordLine&)> READERS{
        {"bone", &ModelReader::ReadBone},    {"param", &ModelReader::ReadParameter},
        {"rest", &ModelReader::ReadRest},    {"drive", &ModelReader::ReadDrive},
        {"image", &ModelReader::ReadImage},  {"curve", &ModelReader::ReadCurve},
        {"key", &ModelReader::ReadKey},      {"hit", &ModelReader::ReadHit},
        {"manner", &ModelReader::ReadManner}};
    const auto reader = READERS.find(line[0]);
    reader == READERS.end() ? ReadPart(line) : (this->*reader->second)(line);
  }

 private:
  using Part = FigureModel::Part;

  int AddChannel(float start, FigureLayer layer) {
    // rest and owner grow together, so one index serves both; a channel added to just one would
    // shift every later lookup.
    _to.rest.push_back(start);
    _to.owner.push_back(layer);
    return int(_to.rest.size()) - 1;
  }
  int BoneOf(const WordLine& w, const std::string& name) const {
    const int bone = _to.FindBone(name);
    if (bone < 0) w.Fail("no bone " + name);
    return bone;
  }
  int ChannelOf(const WordLine& w, const std::string& name) const {
    const auto channels = _to.Channels(name);
    if (channels.empty()) w.Fail("no channel " + name);
    // A name that fits a left and a right side gives the first match here, unlike drives' targets,
    // which take all of them.
    return channels[0];
  }
  FigureModel::Factors FactorsOf(const WordLine& w, const std::string& text) const {
    FigureModel::Factors factors;
    // ~ marks a factor that counts as 1 - c: channel 3 becomes -4 and channel 0 becomes -1, so
    // even 0 can carry the mark.
    for (auto& f : SplitWords(text, '*'))
      factors.push_back(f[0] == '!' ? ~ChannelOf(w, f.substr(1)) : ChannelOf(w, f));
    return factors;
  }
  static Rect ToRect(const WordLine& w, size_t first) {
    return {w.Number(first), w.Number(first + 1), w.Number(first + 2), w.Number(first + 3)};
  }

  void ReadBone(const WordLine& w) {
    // The parent is looked up among the bones read so far, so its index is lower than this one's.
    // Figure::Bones relies on that order.
    FigureModel::Bone b{w[1], w[2] == "-" ? -1 : BoneOf(w, w[2]), {w.Number(3), w.Number(4)}};
    if (b.name.ends_with(".L"))
      b.out = -1;
    else if (b.name.ends_with(".R"))
      b.turn = -1;
    // Any number of values but four leaves pull at 0, and a bone without pull is placed stiffly.
    if (auto s = SplitWords(w.Option("spring"), ','); s.size() == 4)
      b.pull = ToNumber(s[0]), b.damp = ToNumber(s[1]), b.limit = ToNumber(s[2]), b.hang = ToNumber(s[3]);
    b.channel = AddChannel(0, FigureLayer::BODY);
    // With the channel above these make five in a row: x, y, turn, width, height. Code elsewhere
    // adds 0 to 4 to b.channel, so nothing may be added in between, and the sizes must rest at 1.
    for (float v : {0.f, 0.f, 1.f, 1.f}) AddChannel(v, FigureLayer::BODY);
    _to.bones.push_back(b);
  }
  void ReadParameter(const WordLine& w) {
    const auto layer = w[2] == "up" ? FigureLayer::UP : w[2] == "low" ? FigureLayer::LOW : FigureLayer::BODY;
    _to.parameters.push_back({w[1], layer, w.Number(3), AddChannel(w.Number(3), layer)});
  }
  void ReadRest(const WordLine& w) {
    for (int c : _to.Channels(w[1])) _to.rest[c] = w.Number(2);
  }
  void ReadDrive(const WordLine& w) {
    for (int c : _to.Channels(w[2])) _to.drives.push_back({ChannelOf(w, w[1]), c, w.Number(3)});
  }
  void ReadImage(const WordLine& w) { _images[w[1]] = {ToRect(w, 2), ToRect(w, 6)}; }
  void ReadHit(const WordLine& w) { _to.hits.push_back({w[1], BoneOf(w, w[2]), ToRect(w, 3)}); }

  void ReadManner(const WordLine& w) { _to.manners[w[1]] = w[2]; }

  void ReadCurve(const WordLine& w) {
    FigureModel::Line line{BoneOf(w, w[2]), {}, {}};
    for (size_t i = 3; i < w.size(); ++i) line.points.push_back(ToPoint(w[i]));
    // Sampling works on spans between points, and drawing divides by the number of samples less
    // one, so a single point would divide by zero.
    if (line.points.size() < 2) w.Fail("a curve needs points");
    _lines[w[1]] = int(_to.lines.size());
    _to.lines.push_back(line);
  }
  void ReadKey(const WordLine& w) {  // of the last curve
    FigureModel::Line::Key key{FactorsOf(w, w[1]), {}};
    for (size_t i = 2; i < w.size(); ++i) key.move.push_back(ToPoint(w[i]));
    // Figure::Points reads a move for every point of the curve, so a shorter key would be read
    // past its end.
    if (_to.lines.empty() || key.move.size() != _to.lines.back().points.size())
      w.Fail("number of points differs from the curve's");
    _to.lines.back().keys.push_back(key);
  }

  void ReadPart(const WordLine& w) {
    static const std::map<std::string, Part::Kind> KINDS{{"pic", Part::PIC},
                                                         {"bend", Part::BEND},
                                                         {"stroke", Part::STROKE},
                                                         {"gap", Part::GAP},
                                                         {"fit", Part::FIT}};
    const auto kind = KINDS.find(w[0]);
    if (kind == KINDS.end()) w.Fail("unknown word " + w[0]);
    const auto image = _images.find(w[1]);
    if (image == _images.end()) w.Fail("no image " + w[1]);
    Part part{kind->second, w[1], w.Option("skin"), int(_to.images.size()), {}};
    _to.images.push_back(image->second);
    size_t curves = 0;
    // Words are tried as curves first, until two are found, so a curve hides a bone of the same
    // name.
    for (size_t i = 2; i < w.size(); ++i)
      if (auto line = _lines.find(w[i]); line != _lines.end() && curves < 2)
        part.line[curves++] = line->second;
      else
        part.bones.push_back(BoneOf(w, w[i]));
    const bool isCurved = part.kind == Part::STROKE || part.kind == Part::GAP || part.kind == Part::FIT;
    if (!isCurved && part.bones.empty()) w.Fail("a bone is missing");
    if (isCurved && curves < (part.kind == Part::STROKE ? 1 : 2)) w.Fail("a curve is missing");
    // Equal numbers of points give equal numbers of samples, and drawing pairs the samples of both
    // curves by index.
    if (curves == 2 && _to.lines[part.line[0]].points.size() != _to.lines[part.line[1]].points.size())
      w.Fail("number of points differs between the curves");
    // The joints go into an array of fixed size in Figure.cpp, and a bend needs at least one limb.
    if (part.kind == Part::BEND && (part.bones.size() < 2 || part.bones.size() > 7))
      w.Fail("2 to 7 joints are needed");
    // Parts are named after their image unless told otherwise; a shared name is what lets Wear
    // choose between them.
    if (auto name = w.Option("name"); !name.empty()) part.name = name;
    part.width = ToNumber(w.Option("w"));
    part.knee = ToNumber(w.Option("knee"));
    if (auto give = w.Option("give"); !give.empty()) part.give = ToNumber(give);
    part.alpha = FactorsOf(w, w.Option("alpha"));
    _to.parts.push_back(part);
  }

  FigureModel& _to;
  std::map<std::string, FigureModel::Image> _images;
  std::map<std::string, int> _lines;
};
}  // namespace

FigureModel::FigureModel(const std::string& text, Picture p) : picture(std::move(p)) {
  ModelReader reader(*this);
  EachWordLine(text, [&](const WordLine& line) { reader.Read(line); });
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
  // A parameter wins over a bone of the same name. Its case is ignored, while bones must match
  // exactly.
  if (!out.empty()) return out;
  std::string bone = name;
  int part = 2;
  constexpr std::string_view PARTS[] = {".x", ".y", ".r", ".sx", ".sy"};
  // Without an ending the turn is meant. "arm.x" becomes bone "arm" with part 0, and the loop
  // below then also finds arm.L and arm.R; ".sx" does not end with ".x", so the endings never
  // clash.
  for (int i = 0; i < 5; ++i)
    if (name.size() > PARTS[i].size() && name.ends_with(PARTS[i])) {
      part = i;
      bone = name.substr(0, name.size() - PARTS[i].size());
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
  // Names and their order are compared, nothing else, so resting places, springs and starting
  // values may differ.
  return std::ranges::equal(bones, o.bones, {}, &Bone::name, &Bone::name) &&
         std::ranges::equal(parameters, o.parameters, {}, &Parameter::name, &Parameter::name);
}
}  // namespace Engine
