// node scripts/search-profile.mjs <folder> <word> …: searches a browser's profile for files that contain one of the words unencrypted,
// either directly or inside a ZIP archive. The browser must be closed. Prints these files, and fails if there are any.
import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { constants, inflateRawSync } from 'node:zlib';

const [folder, ...words] = process.argv.slice(2);
if (!folder || words.length === 0) {
  console.error('Which folder, and which words? Take words that only the user wrote: the app’s own texts lie in the profile, too.');
  process.exit(2);
}

/**
 * Chromium's databases split a long value into blocks of 32 kB and put a few bytes in between. This removes those bytes, so that a word
 * at the end of a block is found, too.
 */
function withoutSeams(log) {
  const parts = [];
  for (let block = 0; block < log.length; block += 32_768) {
    const end = Math.min(block + 32_768, log.length);
    for (let at = block; at + 7 < end;) {
      const next = at + 7 + log.readUInt16LE(at + 4);
      parts.push(log.subarray(at + 7, Math.min(next, end)));
      at = next;
    }
  }
  return Buffer.concat(parts);
}

const archived = Buffer.from('PK\x03\x04', 'latin1');

/** The unpacked contents of ZIP archives. An incomplete archive is unpacked as far as possible. */
function* unpacked(bytes) {
  for (let at = bytes.indexOf(archived); at >= 0 && at + 30 < bytes.length; at = bytes.indexOf(archived, at + 4)) {
    const start = at + 30 + bytes.readUInt16LE(at + 26) + bytes.readUInt16LE(at + 28);
    try {
      yield inflateRawSync(bytes.subarray(start), { finishFlush: constants.Z_SYNC_FLUSH });
    } catch {
      // This content is not compressed, or it is damaged.
    }
  }
}

const spellings = words.map((word) => ({ word, forms: [Buffer.from(word), Buffer.from(word, 'utf16le')] }));
let found = 0;
let searched = 0;
for (const entry of readdirSync(folder, { recursive: true, withFileTypes: true }).filter((each) => each.isFile())) {
  const file = path.join(entry.parentPath, entry.name);
  const content = readFileSync(file);
  const whole = file.endsWith('.log') ? withoutSeams(content) : content;
  const readable = [content, whole, ...unpacked(whole)];
  searched += 1;
  for (const { word, forms } of spellings) {
    if (readable.some((bytes) => forms.some((form) => bytes.includes(form)))) {
      found += 1;
      console.log(`“${word}” in ${file}`);
    }
  }
}
console.log(found ? `${found} found` : `Nothing readable in ${searched} files`);
process.exitCode = found || searched === 0 ? 1 : 0;
