import { type ComponentType } from 'react';

import { View } from 'react-native';

import {
  AddGoalButton,
  ArticleCard,
  type ArticleCardProps,
  ArticleHeader,
  ArticleRating,
  Divider,
  NotFound,
  OfflineWarning,
  RemoveGoalButton,
  SkeletonPlaceholder,
  StrippedProgressBar,
} from '../../Articles/components';
import { Opener } from '../Opener';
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

const press = () => undefined;

function ArticleKit() {
  return (
    <>
      <Specimen name="ArticleHeader">
        <ArticleHeader progress={50} onBackButtonPress={press} onRightButtonPress={press} />
      </Specimen>
      <Specimen name="ArticleHeader, dark">
        <ArticleHeader theme="dark" showProgressBar={false} onBackButtonPress={press} onRightButtonPress={press} />
      </Specimen>
      <Specimen name="OfflineWarning">
        <OfflineWarning onRetry={press} />
      </Specimen>
      <Specimen name="NotFound">
        <NotFound />
      </Specimen>
      <Specimen name="SkeletonPlaceholder">
        <SkeletonPlaceholder />
        <SkeletonPlaceholder type="FOOD_LIST" numberOfItems={2} />
      </Specimen>
      <Specimen name="StrippedProgressBar">
        <View style={{ height: 3, overflow: 'hidden' }}>
          <StrippedProgressBar progress={60} />
        </View>
      </Specimen>
      <Specimen name="AddGoalButton, RemoveGoalButton">
        <AddGoalButton text="Jeden Tag zwanzig Minuten gehen" onPress={press} />
        <Divider />
        <AddGoalButton text="Eigene Gewohnheit" variant="primary" onPress={press} />
        <AddGoalButton text="Langsam essen" disabled />
        <RemoveGoalButton text="Abends ohne Bildschirm" onPress={press} />
      </Specimen>
    </>
  );
}

const Rating = () => <Opener>{(isOpen, close) => isOpen && <ArticleRating onSelected={close} onClose={close} />}</Opener>;

export const articlePages: Record<string, ComponentType | undefined> = {
  articles: ArticleCards,
  articleKit: ArticleKit,
  articleRating: Rating,
};
