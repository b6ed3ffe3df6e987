import { type ComponentType } from 'react';

import { ArticleCard, type ArticleCardProps } from '../../Articles/components';
import { picture as image } from '../picture';
import { Specimen } from '../Specimen';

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
