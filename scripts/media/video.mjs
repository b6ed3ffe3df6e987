// Creates videos: Chromium renders a scene frame by frame, and ffmpeg combines the frames with the voice.
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { rmSync, writeFileSync } from 'node:fs';

import { spokenTexts } from './articles.mjs';
import { withPage } from './browser.mjs';
import { format, speak } from './speech.mjs';
import { encode, fileIn, listRecording } from './tools.mjs';

const size = { width: 640, height: 360 };
const perSecond = 20;

// yuv420p is the only pixel format that Safari and phones can play. With faststart, playback starts before the whole file has been
// loaded.
const picture = '-c:v libx264 -preset slow -tune animation -crf 25 -vf scale=out_range=tv,format=yuv420p -movflags +faststart'.split(' ');
const sound = '-c:a aac -ar 32000 -b:a 40k'.split(' ');

const hundredth = (seconds) => Math.round(seconds * 100) / 100;

async function makeVideo({ name, language, spoken }) {
  // A scene returns the picture for a given time, and must depend on nothing else. Animations of the browser are not allowed.
  const { scene } = await import(`./scenes/${name}.mjs`);
  const { samples, captions, pauses } = speak(spoken, language);
  const seconds = samples.length / format.rate;
  const cues = captions.map(({ startTime, endTime, text }) => ({ startTime: hundredth(startTime), endTime: hundredth(endTime), text }));
  writeFileSync(fileIn('videos', `${name}.${language}.json`), `${JSON.stringify(cues, null, 2)}\n`);

  const file = `${name}.${language}.mp4`;
  const voice = fileIn('videos', `${file}.wav`);
  encode(voice, samples, format, -19);
  const pictures = ['-f', 'image2pipe', '-c:v', 'mjpeg', '-framerate', perSecond, '-i', '-'];
  const args = ['-v', 'error', '-y', ...pictures, '-i', voice, ...picture, '-g', 5 * perSecond, ...sound, fileIn('videos', file)];
  const ffmpeg = spawn('ffmpeg', args.map(String), { stdio: ['pipe', 'inherit', 'inherit'] });
  const ended = once(ffmpeg, 'exit');
  await withPage(
    async (page) => {
      await page.setContent('<style>body{margin:0}svg{display:block}</style>');
      const count = Math.ceil(seconds * perSecond);
      for (let i = 0; i < count; i++) {
        await page.evaluate((svg) => void (document.body.innerHTML = svg), scene(i / perSecond, { captions, pauses, seconds }));
        ffmpeg.stdin.write(await page.screenshot({ type: 'jpeg', quality: 95 }));
      }
    },
    { viewport: size },
  );
  ffmpeg.stdin.end();
  const [code] = await ended;
  rmSync(voice);
  if (code !== 0) {
    throw new Error(`ffmpeg could not make ${file}`);
  }
  listRecording(`videos/${file}`, seconds, spoken);
  console.log(file);
}

export async function makeVideos(wanted) {
  for (const text of spokenTexts('video').filter(({ name }) => name.includes(wanted))) {
    await makeVideo(text);
  }
}
