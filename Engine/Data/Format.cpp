#include "Engine/Data/Format.h"

#include <algorithm>
#include <charconv>
#include <cmath>

#include "Engine/Data/Text.h"
#include "Engine/Data/Value.h"

namespace Engine {
namespace {

// A decimal number: 0.d1d2d3... times ten to the power of `point`, without zeros at either end.
struct Decimal {
  bool negative = false;
  char digits[32];
  int count = 0, point = 0;

  explicit Decimal(int64_t n) {
    negative = n < 0;
    uint64_t size = negative ? 0 - uint64_t(n) : uint64_t(n);
    count = point = int(std::to_chars(digits, digits + sizeof digits, size).ptr - digits);
    Trim();
  }
  template <std::floating_point T>
  explicit Decimal(T x) {
    char text[40];
    char* end = std::to_chars(text, text + sizeof text, x, std::chars_format::scientific).ptr;
    char* c = text;
    if (*c == '-') negative = true, ++c;
    for (; c != end && *c != 'e'; ++c)
      if (*c != '.') digits[count++] = *c;
    int exponent = 0;
    if (c != end) std::from_chars(c + 1 + (c[1] == '+'), end, exponent);
    point = exponent + 1;
    Trim();
  }
  void Trim() {
    while (count && digits[count - 1] == '0') --count;
    if (!count) point = 0, negative = false;
  }
  void Round(int places) {
    int keep = point + places;
    if (keep >= count) return;
    bool up = keep >= 0 && digits[keep] >= '5';
    count = std::max(keep, 0);
    if (up) {
      while (count && digits[count - 1] == '9') --count;
      if (count)
        ++digits[count - 1];
      else
        digits[count++] = '1', ++point;
    }
    Trim();
  }
  // The digit before place `place` right of the decimal point; 1 = tenths, 0 = ones.
  char At(int place) const {
    int i = point + place - 1;
    return i >= 0 && i < count ? digits[i] : '0';
  }
};

void AppendFixed(std::string& out, const Decimal& d, int places, int least, bool grouped) {
  if (d.negative) out += '-';
  for (int left = std::max({d.point, least, 1}); left > 0; --left) {
    out += d.At(1 - left);
    if (grouped && left > 1 && left % 3 == 1) out += ',';
  }
  if (places > 0) out += '.';
  for (int i = 1; i <= places; ++i) out += d.At(i);
}
void AppendShortest(std::string& out, const Decimal& d) {
  if (d.point > 15 || d.point < -4) {
    if (d.negative) out += '-';
    out += d.digits[0];
    if (d.count > 1) out.append(1, '.').append(d.digits + 1, d.count - 1);
    int exponent = d.point - 1;
    out += exponent < 0 ? "E-" : "E+";
    if (std::abs(exponent) < 10) out += '0';
    out += std::to_string(std::abs(exponent));
  } else
    AppendFixed(out, d, std::max(0, d.count - d.point), 1, false);
}

// Calls literal(c) for characters that stand for themselves and symbol(c, next) for the others.
template <class Literal, class Symbol>
void WalkForm(std::string_view form, Literal literal, Symbol symbol) {
  for (size_t i = 0; i < form.size(); ++i) {
    char c = form[i];
    if (c == '\\' && i + 1 < form.size())
      literal(form[++i]);
    else if (c == '\'' || c == '"') {
      while (++i < form.size() && form[i] != c) literal(form[i]);
    } else
      symbol(c, i);
  }
}

void AppendCustom(std::string& out, Decimal value, std::string_view form) {
  std::string_view sections[3];
  size_t ends[3] = {form.size(), form.size(), form.size()};
  int count = 1;
  WalkForm(
      form, [](char) {},
      [&](char c, size_t i) {
        if (c == ';' && count <= 3) ends[count++ - 1] = i;
      });
  count = std::min(count, 3);
  for (size_t i = 0, start = 0; i < size_t(count); start = ends[i++] + 1)
    if (start <= form.size()) sections[i] = form.substr(start, ends[i] - start);

  int section = value.negative && count > 1 && !sections[1].empty() ? 1 : 0;
  if (!value.count && count > 2 && !sections[2].empty()) section = 2;
  int whole, fraction, leastWhole, leastFraction;
  bool grouped;
  for (;;) {
    int commas = 0, scale = 0;
    bool point = false;
    whole = fraction = leastWhole = leastFraction = 0;
    grouped = false;
    WalkForm(
        sections[section], [](char) {},
        [&](char c, size_t) {
          if (c == '0' || c == '#') {
            if (point) {
              ++fraction;
              if (c == '0') leastFraction = fraction;
            } else {
              if (commas) grouped = true;
              commas = 0;
              ++whole;
              if (c == '0' || leastWhole) ++leastWhole;
            }
          } else if (c == '.') {
            point = true;
          } else if (c == ',' && whole && !point) {
            ++commas;
          } else if (c == '%')
            scale += 2;
        });
    Decimal shown = value;
    if (shown.count) shown.point += scale - 3 * commas;  // commas right before the point divide by a thousand
    shown.Round(fraction);
    if (!shown.count && value.count && section != 2 && count > 2 && !sections[2].empty()) {
      section = 2;  // what is rounded to nothing is shown as zero
      continue;
    }
    value = shown;
    break;
  }
  if (value.negative && section == 0) out += '-';
  int digits = std::max(std::max(value.point, 0), leastWhole), place = whole, decimal = 0;
  bool first = true, point = false;
  auto digit = [&](int left) {
    out += value.At(1 - left);
    if (grouped && left > 1 && left % 3 == 1) out += ',';
  };
  WalkForm(
      sections[section], [&](char c) { out += c; },
      [&](char c, size_t) {
        if (c == '0' || c == '#') {
          if (point) {
            ++decimal;
            if (decimal <= leastFraction || decimal <= value.count - value.point) out += value.At(decimal);
            return;
          }
          if (std::exchange(first, false))
            for (int left = digits; left > whole; --left) digit(left);
          if (place <= digits) digit(place);
          --place;
        } else if (c == '.') {
          if (!std::exchange(point, true) && fraction && (leastFraction || value.count > value.point)) {
            if (std::exchange(first, false))  // ".0" has no place for the digits before the point
              for (int left = digits; left > 0; --left) digit(left);
            out += '.';
          }
        } else if (c != ',')
          out += c;
      });
}

void AppendNumber(std::string& out, const Decimal& d, std::string_view form) {
  int places = -1;
  char kind = form[0] & ~0x20;
  bool standard = ((form[0] | 0x20) >= 'a' && (form[0] | 0x20) <= 'z') && form.size() <= 3;
  if (standard && form.size() > 1) {
    auto [end, error] = std::from_chars(form.data() + 1, form.data() + form.size(), places);
    standard = end == form.data() + form.size() && places >= 0;
  }
  if (!standard) return AppendCustom(out, d, form);
  Decimal shown = d;
  if (kind == 'D') {
    shown.Round(0);
    return AppendFixed(out, shown, 0, places, false);
  }
  if (kind != 'F' && kind != 'N' && kind != 'P') return AppendShortest(out, d);
  if (places < 0) places = 2;
  if (kind == 'P' && shown.count) shown.point += 2;
  shown.Round(places);
  AppendFixed(out, shown, places, 1, kind != 'F');
  if (kind == 'P') out += '%';
}

void AppendPadded(std::string& out, int64_t n, size_t width) {
  char text[24];
  size_t size = std::to_chars(text, text + sizeof text, n).ptr - text;
  if (size < width) out.append(width - size, '0');
  out.append(text, size);
}

void AppendTime(std::string& out, int64_t ticks, bool isDate, std::string_view form) {
  DateTime date(isDate ? ticks : 0);
  TimeSpan time{isDate ? ticks % TimeSpan::DAY : std::abs(ticks)};
  size_t skip = 0;
  WalkForm(
      form, [&](char c) { out += c; },
      [&](char c, size_t i) {
        if (i < skip) return;
        size_t n = std::min(form.find_first_not_of(c, i), form.size()) - i;
        int64_t part = -1;
        switch (c) {
          case 'y':
            part = n == 2 ? date.Year() % 100 : date.Year();
            break;
          case 'M':
            part = date.Month();
            break;
          case 'd':
            if (isDate && n > 2) {
              static const char* const NAMES[] = {"日", "月", "火", "水", "木", "金", "土"};
              out += NAMES[date.DayOfWeek()];
              if (n > 3) out += "曜日";
              skip = i + n;
              return;
            }
            part = isDate ? date.Day() : time.Days();
            break;
          case 'H':
            part = time.Hours();
            break;
          case 'h':
            part = isDate ? (time.Hours() + 11) % 12 + 1 : time.Hours();
            break;
          case 'm':
            part = time.Minutes();
            break;
          case 's':
            part = time.Seconds();
            break;
          case 't':
            out += time.Hours() < 12 ? "午前" : "午後";
            skip = i + n;
            return;
          case 'f': {
            n = std::min<size_t>(n, 7);
            part = time.ticks % TimeSpan::SECOND;
            for (size_t left = n; left < 7; ++left) part /= 10;
            break;
          }
          case '%':
            return;
          default:
            out += c;
            return;
        }
        AppendPadded(out, part, n);
        skip = i + n;
      });
}

void AppendSpan(std::string& out, TimeSpan span) {
  if (span.ticks < 0) out += '-';
  if (span.Days()) out += std::to_string(std::abs(span.Days())) + '.';
  AppendTime(out, span.ticks, false, span.ticks % TimeSpan::SECOND ? "hh:mm:ss.fffffff" : "hh:mm:ss");
}

}  // namespace

FormatArgument::FormatArgument(const Value& v) {
  switch (v.kind()) {
    case Value::NIL:
      break;
    case Value::INT:
    case Value::LONG:
      kind = INTEGER;
      integer = v.To<int64_t>();
      break;
    case Value::FLOAT:
      kind = FLOAT;
      single = v.As<float>();
      break;
    case Value::DOUBLE:
      kind = DOUBLE;
      real = v.As<double>();
      break;
    case Value::DATE:
      kind = DATE;
      integer = v.As<DateTime>().ticks;
      break;
    default:
      kind = TEXT;
      held = v.ToText();
  }
}

void AppendText(std::string& out, const FormatArgument& v, std::string_view form) {
  switch (v.kind) {
    case FormatArgument::NONE:
      return;
    case FormatArgument::TEXT:  // a form for numbers does nothing to a text
      out += v.Text();
      return;
    case FormatArgument::DATE:
      if (form.empty() || form == "G") form = "yyyy/MM/dd HH:mm:ss";
      if (form == "d") form = "yyyy/MM/dd";
      if (form == "g") form = "yyyy/MM/dd HH:mm";
      if (form == "t") form = "HH:mm";
      if (form == "s") form = "yyyy-MM-dd'T'HH:mm:ss";
      return AppendTime(out, v.integer, true, form);
    case FormatArgument::SPAN:
      if (form.empty() || form == "c") return AppendSpan(out, {v.integer});
      return AppendTime(out, v.integer, false, form);
    case FormatArgument::INTEGER:
      if (form.empty() || form == "G") {
        if (v.view.empty())
          AppendPadded(out, v.integer, 0);
        else
          out += v.view;
        return;
      }
      if ((form[0] | 0x20) == 'x') {
        int width = std::min(form.size() > 1 ? ToInt(form.substr(1)) : 1, 99);
        char text[24];
        size_t size = std::to_chars(text, text + sizeof text, uint64_t(v.integer), 16).ptr - text;
        if (form[0] == 'X') std::transform(text, text + size, text, ::toupper);
        out.append(std::max<int>(0, width - int(size)), '0').append(text, size);
        return;
      }
      return AppendNumber(out, Decimal(v.integer), form);
    case FormatArgument::FLOAT:
    case FormatArgument::DOUBLE: {
      double x = v.kind == FormatArgument::FLOAT ? v.single : v.real;
      if (!std::isfinite(x)) {
        out += x != x ? "NaN" : x < 0 ? "-∞" : "∞";
        return;
      }
      Decimal d = v.kind == FormatArgument::FLOAT ? Decimal(v.single) : Decimal(v.real);
      return form.empty() ? AppendShortest(out, d) : AppendNumber(out, d, form);
    }
  }
}
std::string ToText(const FormatArgument& value, std::string_view form) {
  std::string out;
  AppendText(out, value, form);
  return out;
}

std::string FormatWith(std::string_view format, std::initializer_list<FormatArgument> arguments) {
  std::string out;
  out.reserve(format.size() + 16);
  for (size_t i = 0; i < format.size(); ++i) {
    size_t brace = format.find_first_of("{}", i);
    out.append(format, i, brace - i);
    if (brace == std::string_view::npos) break;
    i = brace;
    if (i + 1 < format.size() && format[i + 1] == format[i]) {  // a doubled brace stands for one
      out += format[i++];
      continue;
    }
    size_t end = format[i] == '{' ? format.find('}', i) : std::string_view::npos;
    std::string_view inside = end == std::string_view::npos ? "" : format.substr(i + 1, end - i - 1);
    size_t index = 0, width = 0;
    auto [rest, error] = std::from_chars(inside.data(), inside.data() + inside.size(), index);
    if (error != std::errc() || index >= arguments.size()) {
      out += format[i];
      continue;
    }
    inside.remove_prefix(rest - inside.data());
    bool toTheLeft = false;
    if (inside.starts_with(',')) {
      inside.remove_prefix(1);
      while (inside.starts_with(' ')) inside.remove_prefix(1);
      toTheLeft = inside.starts_with('-');
      if (toTheLeft) inside.remove_prefix(1);
      inside.remove_prefix(std::from_chars(inside.data(), inside.data() + inside.size(), width).ptr -
                           inside.data());
      width = std::min<size_t>(width, 1000);
    }
    if (!inside.empty() && inside[0] != ':') {
      out += format[i];
      continue;
    }
    size_t start = out.size();
    AppendText(out, arguments.begin()[index], inside.empty() ? "" : inside.substr(1));
    if (width) {
      size_t length = LengthOf(std::string_view(out).substr(start));
      if (length < width) out.insert(toTheLeft ? out.size() : start, width - length, ' ');
    }
    i = end;
  }
  return out;
}
}  // namespace Engine
