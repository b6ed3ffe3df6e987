// Creates the recordings of the guided exercises.
import { spokenTexts } from './articles.mjs';
import { format, speak } from './speech.mjs';
import { encode, fileIn, listRecording } from './tools.mjs';

export async function makeVoices(wanted) {
  for (const { name, language, spoken } of spokenTexts('audio').filter((text) => text.name.includes(wanted))) {
    const { samples } = speak(spoken, language);
    const file = `${name}.${language}.mp3`;
    // The bit rate is constant. With a variable one, players would miss the position that the user selects.
    encode(fileIn('voices', file), samples, format, -19, '-c:a', 'libmp3lame', '-b:a', '24k');
    listRecording(`voices/${file}`, samples.length / format.rate, spoken);
    console.log(file);
  }
}
