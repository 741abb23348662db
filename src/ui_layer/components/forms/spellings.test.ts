/*
 * Compares what people write or paste with what each rule leaves of it.
 */
import { expect, it } from "vitest";
import { documentNumber, MOBILE, personName, replaceEmojiCharater } from "./spellings";

// The country code goes only from twelve digits up: 861380013800 has twelve and loses its 86,
// while 8612345678 has ten and stays whole.
it.each([
  [MOBILE.filter, "138 0013 8000", "13800138000"],
  [MOBILE.filter, "+86 138-0013-8000", "13800138000"],
  [MOBILE.filter, "008613800138000", "13800138000"],
  [MOBILE.filter, "13861", "13861"],
  [MOBILE.filter, "8612345678", "8612345678"],
  [MOBILE.filter, "861380013800", "1380013800"],
  [documentNumber, "440106 19900512 001x", "44010619900512001X"],
  [personName, "阿布都•热合曼", "阿布都·热合曼"],
  [replaceEmojiCharater, "陈👍🏽伟", "陈伟"],
  [replaceEmojiCharater, "❤️3️⃣楼👨‍👩‍👧ab", "楼ab"],
  [replaceEmojiCharater, "𠮷田©", "𠮷田©"],
  [replaceEmojiCharater, "©", ""],
])("%o makes of %j: %j", (rule, written, held) => expect(rule(written)).toBe(held));
