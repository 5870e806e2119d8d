/**
 * Joins three lists of emojis and splits them at spaces, so exactly one space must part two
 * neighbours.
 */
const faces =
  '😀 😁 😂 🤣 😃 😄 😅 😆 😉 😊 😋 😎 😍 😘 🥰 😗 🙂 🤗 🤩 🤔 😐 😑 🙄 😏 😣 😥 😮 😯 😪 😫 😴 😌 😛 😜 😝 😒 😓 😔 😕 🙃 😲 🙁 😖 😞 😟 😤 😢 😭 😨 😩 😬 😰 😱 😳 😵 😡 😷 🤒 🤕 😇 🥳'
const hands = '👍 👎 👌 ✌️ 🤝 🙏 👏 💪 👋 ✊ 🤞 🫰 👉 👈 👆 👇'
const things = '❤️ 💔 🌹 🎉 🎁 🎂 🍻 ☕ 🔥 ⭐ 💰 🧧 🏠 🔑 📞 🚗 ⏰ ✅ ❌ 💥'

/** The characters that the input offers. */
export const emojis = `${faces} ${hands} ${things}`.split(' ')
