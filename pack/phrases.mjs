// Reads a PO file and writes it with invisible spaces between the phrases: Japanese and Chinese have no others, and a line
// that ends inside a phrase reads badly. The parser goes by chance and sometimes cuts a word in two, so a dictionary has its say.
import { createRequire } from "node:module";
import { readFileSync } from "node:fs";

const budoux = createRequire(import.meta.url)("../build/node_modules/budoux");
const parsers = {
    jp: budoux.loadDefaultJapaneseParser,
    cns: budoux.loadDefaultSimplifiedChineseParser,
    cnt: budoux.loadDefaultTraditionalChineseParser,
};
const language = process.argv[2], parser = parsers[language]();
const dictionary = new Intl.Segmenter(language === "jp" ? "ja" : "zh", { granularity: "word" });
const whole = /(\\.|\{[^}]*\}|<[^>]*>)/;         // a line break, a value or piece, a tag
const stops = "，、。！？…」”", hasStop = new RegExp(`[${stops}]`);
const phraseEnd = new RegExp(`[${stops}]+(?=[^${stops}\u200b])`, "g");           // where the parser sees none
const phrases = text => {
    const words = new Set(Array.from(dictionary.segment(text), word => word.index));
    const ends = parser.parseBoundaries(text).filter(end => words.has(end));
    return [0, ...ends].map((begin, i) => text.slice(begin, ends[i])).join("\u200b").replace(phraseEnd, "$&\u200b");
};
const mark = text => text.split(whole).map(part => whole.test(part) ? part : phrases(part)).join("");

// A single English word is a sign, or typed letter by letter, unless its translation is a sentence with a stop.
let isTranslation = false, isSentence = false;
const lines = readFileSync(0, "utf8").split("\n").map(line => {
    if (!line.startsWith('"')) isTranslation = line.startsWith("msgstr");
    if (line.startsWith("msgid")) isSentence = false;
    if (!isTranslation) isSentence ||= /".* .*"/.test(line);
    return isTranslation && (isSentence || hasStop.test(line)) ? line.replace(/"(.*)"/, (_, text) => `"${mark(text)}"`) : line;
});
process.stdout.write(lines.join("\n"));
