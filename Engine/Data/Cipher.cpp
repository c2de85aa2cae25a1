#include "Engine/Data/Cipher.h"

#include <openssl/evp.h>
#include <openssl/rand.h>
#include <zlib.h>

#include <memory>

#include "Engine/Data/MessagePack.h"

namespace Engine {
namespace {
auto Bytes(std::string_view s) { return (const unsigned char*)s.data(); }
auto Bytes(std::string& s) { return (unsigned char*)s.data(); }

std::string Digest(const EVP_MD* kind, std::string_view bytes) {
  std::string digest(EVP_MAX_MD_SIZE, '\0');
  unsigned size = 0;
  if (!EVP_Digest(bytes.data(), bytes.size(), Bytes(digest), &size, kind, nullptr))
    throw DataError("no digest");
  return ToHex(std::string_view(digest).substr(0, size));
}

std::string Aes(bool encrypt, std::string_view key, std::string_view iv, std::string_view bytes) {
  const EVP_CIPHER* cipher = key.size() == 16   ? EVP_aes_128_cbc()
                             : key.size() == 24 ? EVP_aes_192_cbc()
                             : key.size() == 32 ? EVP_aes_256_cbc()
                                                : nullptr;
  if (!cipher || iv.size() != 16) throw DataError("cipher key or initialisation vector of a wrong length");
  std::unique_ptr<EVP_CIPHER_CTX, void (*)(EVP_CIPHER_CTX*)> context(EVP_CIPHER_CTX_new(),
                                                                     EVP_CIPHER_CTX_free);
  std::string out(bytes.size() + 16, '\0');
  int size = 0, last = 0;
  if (bytes.size() > size_t(INT32_MAX) - 16 ||
      !EVP_CipherInit_ex(context.get(), cipher, nullptr, Bytes(key), Bytes(iv), encrypt) ||
      !EVP_CipherUpdate(context.get(), Bytes(out), &size, Bytes(bytes), int(bytes.size())) ||
      !EVP_CipherFinal_ex(context.get(), Bytes(out) + size, &last))
    throw DataError("bytes that this key does not decipher");
  out.resize(size + last);
  return out;
}
}  // namespace

std::string ToBase64(std::string_view bytes) {
  std::string text((bytes.size() + 2) / 3 * 4 + 1, '\0');
  text.resize(EVP_EncodeBlock(Bytes(text), Bytes(bytes), int(bytes.size())));
  return text;
}
std::string FromBase64(std::string_view text) {
  static constexpr auto VALUES = [] {
    struct {
      signed char of[256];
    } table{};
    for (auto& v : table.of) v = -1;
    for (int i = 0; i < 26; ++i) table.of['A' + i] = i, table.of['a' + i] = 26 + i;
    for (int i = 0; i < 10; ++i) table.of['0' + i] = 52 + i;
    table.of['+'] = 62, table.of['/'] = 63;
    return table;
  }();
  std::string out;
  out.reserve(text.size() / 4 * 3);
  unsigned bits = 0;
  int digits = 0, padding = 0;
  for (char c : text) {
    if (c == ' ' || c == '\n' || c == '\r' || c == '\t') continue;
    if (c == '=') {
      ++padding;
      continue;
    }
    int value = VALUES.of[(unsigned char)c];
    if (value < 0 || padding) throw DataError("broken Base64");
    bits = bits << 6 | value;
    if (++digits % 4 == 0) {
      out += {char(bits >> 16), char(bits >> 8), char(bits)};
      bits = 0;
    }
  }
  int rest = digits % 4;
  if (rest == 1 || padding != (4 - rest) % 4) throw DataError("broken Base64");
  if (rest >= 2) out += char(bits >> (rest == 2 ? 4 : 10));
  if (rest == 3) out += char(bits >> 2);
  return out;
}
std::string ToHex(std::string_view bytes) {
  std::string text;
  for (unsigned char c : bytes) (text += "0123456789abcdef"[c >> 4]) += "0123456789abcdef"[c & 15];
  return text;
}
std::string Md5(std::string_view bytes) { return Digest(EVP_md5(), bytes); }
std::string Sha256(std::string_view bytes) { return Digest(EVP_sha256(), bytes); }
std::string RandomBytes(size_t count) {
  std::string bytes(count, '\0');
  if (RAND_bytes(Bytes(bytes), int(count)) != 1) throw std::runtime_error("no source of random bytes");
  return bytes;
}

std::string EncryptAes(std::string_view key, std::string_view iv, std::string_view bytes) {
  return Aes(true, key, iv, bytes);
}
std::string DecryptAes(std::string_view key, std::string_view iv, std::string_view bytes) {
  return Aes(false, key, iv, bytes);
}

std::string Gzip(std::string_view bytes) {
  z_stream stream{};
  if (deflateInit2(&stream, Z_DEFAULT_COMPRESSION, Z_DEFLATED, 15 + 16, 8, Z_DEFAULT_STRATEGY) != Z_OK)
    throw std::runtime_error("no memory to compress");
  std::string out(deflateBound(&stream, bytes.size()), '\0');
  stream.next_in = (Bytef*)bytes.data();
  stream.avail_in = uInt(bytes.size());
  stream.next_out = Bytes(out);
  stream.avail_out = uInt(out.size());
  deflate(&stream, Z_FINISH);
  out.resize(stream.total_out);
  deflateEnd(&stream);
  return out;
}
std::string Gunzip(std::string_view bytes) {
  constexpr size_t MOST = size_t(1) << 29;  // a few bytes can claim to hold any amount
  z_stream stream{};
  if (inflateInit2(&stream, 15 + 32) != Z_OK) throw std::runtime_error("no memory to decompress");
  stream.next_in = (Bytef*)bytes.data();
  stream.avail_in = uInt(bytes.size());
  std::string out;
  int result = Z_OK;
  while (result == Z_OK && out.size() < MOST) {
    size_t had = out.size(), more = std::max<size_t>(bytes.size() * 3, 4096);
    out.resize(had + more);
    stream.next_out = Bytes(out) + had;
    stream.avail_out = uInt(more);
    result = inflate(&stream, Z_NO_FLUSH);
    out.resize(had + more - stream.avail_out);
  }
  inflateEnd(&stream);
  if (result != Z_STREAM_END) throw DataError("broken gzip data");
  return out;
}
}  // namespace Engine
