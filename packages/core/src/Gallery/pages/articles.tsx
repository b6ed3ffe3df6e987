import { type ComponentType } from 'react';

import { ArticleCard, type ArticleCardProps } from '../../Articles';
import { Specimen } from '../Specimen';

/** Stands for a picture of the server's. */
const image = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="98" height="98"><rect width="98" height="98" fill="#F9DC93"/><circle cx="49" cy="49" r="28" fill="#FA5544"/></svg>',
)}`;

const cards: Record<string, Partial<ArticleCardProps>> = {
  text: { image, duration: 300 },
  'text, completed': { image, duration: 300, status: 'completed' },
  'audio, important': { type: 'audio', image, duration: 600, isImportant: true },
  'slider without a picture': { type: 'slider', title: 'Drei [color=#1FA956]ruhige[/color] Minuten' },
  video: { type: 'video', image, duration: 120 },
  'video, completed': { type: 'video', image, duration: 120, status: 'completed' },
  questionnaire: { type: 'questionnaire', titleSuffix: '| Woche 4' },
  'questionnaire, completed': { type: 'questionnaire', status: 'completed' },
};

function ArticleCards() {
  return Object.entries(cards).map(([name, props], index) => (
    <Specimen key={name} name={`ArticleCard, ${name}`}>
      <ArticleCard id={index} type="text" title="Was deinem Bauch gut tut und was nicht" {...props} />
    </Specimen>
  ));
}

export const articlePages: Record<string, ComponentType | undefined> = { articles: ArticleCards };
