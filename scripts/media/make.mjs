// Creates all media files, those of one kind, or a single one:
// node scripts/media/make.mjs [music|voices|videos|documents] [part of a name]
import { makeDocuments } from './documents.mjs';
import { makeMusic } from './music.mjs';
import { makeVideos } from './video.mjs';
import { makeVoices } from './voices.mjs';

const makers = { music: makeMusic, voices: makeVoices, videos: makeVideos, documents: makeDocuments };
const [kind, name = ''] = process.argv.slice(2);
if (kind && !(kind in makers)) {
  throw new Error(`"${kind}" is none of: ${Object.keys(makers).join(', ')}`);
}
for (const wanted of kind ? [kind] : Object.keys(makers)) {
  await makers[wanted](name);
}
