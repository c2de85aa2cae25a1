#include "Engine/Data/Cipher.h"
#include "Engine/Data/Json.h"
using namespace Engine;

namespace {
std::string FromHex(std::string_view text) {
  std::string bytes;
  for (size_t i = 0; i < text.size(); i += 2)
    bytes += char(std::stoi(std::string(text.substr(i, 2)), nullptr, 16));
  return bytes;
}
}  // namespace

// Published vectors of the standards.
TEST(Cipher, knownAnswers) {
  EXPECT_EQ(Md5("abc"), "900150983cd24fb0d6963f7d28e17f72");
  EXPECT_EQ(Sha256("abc"), "ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad");
  auto iv = FromHex("000102030405060708090a0b0c0d0e0f"), text = FromHex("6bc1bee22e409f96e93d7e117393172a");
  struct {
    const char *key, *out;
  } rows[] = {{"2b7e151628aed2a6abf7158809cf4f3c", "7649abac8119b246cee98e9b12e9197d"},
              {"603deb1015ca71be2b73aef0857d77811f352c073b6108d72d9810a30914dff4",
               "f58c4c04d6e5f1ba779eabfb5f7bfbd6"}};
  for (auto& [key, out] : rows) {
    auto enciphered = EncryptAes(FromHex(key), iv, text);
    EXPECT_EQ(enciphered.size(), 32u);  // a whole block of padding
    EXPECT_EQ(ToHex(enciphered).substr(0, 32), out);
    EXPECT_EQ(DecryptAes(FromHex(key), iv, enciphered), text);
    EXPECT_THROW(DecryptAes(FromHex(key), iv, enciphered.substr(0, 30)), DataError);
  }
  EXPECT_THROW(EncryptAes("short", iv, text), DataError);
  for (auto [bytes, code] :
       {std::pair{"", ""}, {"f", "Zg=="}, {"fo", "Zm8="}, {"foo", "Zm9v"}, {"\xff\xfe", "//4="}}) {
    EXPECT_EQ(ToBase64(bytes), code);
    EXPECT_EQ(FromBase64(code), bytes);
  }
  for (auto broken : {"Z", "Zg", "Zg=", "Zg==Zg==", "Z*==", "===="})
    EXPECT_THROW(FromBase64(broken), DataError) << broken;
  std::string long_(100000, 'x');
  EXPECT_EQ(Gunzip(Gzip(long_)), long_);
  EXPECT_THROW(Gunzip(Gzip(long_).substr(0, 50)), DataError);
  EXPECT_THROW(Gunzip("text"), DataError);
}
