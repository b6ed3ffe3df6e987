import { fireEvent } from '@kelvo/analytics';
import { getTheme } from '@kelvo/theme';
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { type ComponentType, type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { useCurrentProgram } from '../../Account';
import { closeScreen } from '../../Routes';
import { OfflineWarning } from '../../UI/overlays';
import { ArticleTypes } from '../articleTypes';
import { ArticleHeader } from '../components/ArticleHeader';
import { useArticleDetails } from '../hooks/useArticleDetails';
import { AudioArticleContainer } from '../players/AudioArticleContainer';
import { type ArticleContainerProps } from '../reader/CarouselArticleContainer';
import { SliderArticleContainer, TextArticleContainer, VideoArticleContainer } from '../reader/containers';
import { type ShownArticle } from '../reader/kinds';
import { Loading } from '../../UI/loading';

function Waiting({ onGoBack, children }: { onGoBack: () => void; children: ReactNode }) {
  return (
    <View style={[styles.page, { backgroundColor: getTheme().colors.white }]}>
      <ArticleHeader progress={0} onBackButtonPress={onGoBack} onRightButtonPress={onGoBack} />
      {children}
    </View>
  );
}

const ArticleLoading = ({ onGoBack }: { onGoBack: () => void }) => (
  <Waiting onGoBack={onGoBack}>
    <Loading size="large" color={getTheme().colors.primary} style={styles.page} />
  </Waiting>
);

const ArticleError = ({ onRetry, onGoBack }: { onRetry: () => void; onGoBack: () => void }) => (
  <Waiting onGoBack={onGoBack}>
    <OfflineWarning onRetry={onRetry} />
  </Waiting>
);

/** Articles of any other type are shown as a text. */
const containers: Record<string, ComponentType<ArticleContainerProps> | undefined> = {
  [ArticleTypes.audio]: AudioArticleContainer,
  [ArticleTypes.video]: VideoArticleContainer,
  [ArticleTypes.slider]: SliderArticleContainer,
};

/** Shows an article: a text, tips, an audio exercise or a video. */
export function ArticleDetailsScreen() {
  const { params } = useRoute<RouteProp<Record<string, { article?: ShownArticle } | undefined>>>();
  const navigation = useNavigation();
  const { programId } = useCurrentProgram();
  const isLeft = useRef(false);
  const onGoBack = () => {
    // The page still receives touches while it slides away, but can be closed only once.
    if (!isLeft.current) {
      isLeft.current = true;
      closeScreen(navigation); // an exercise ends by itself, perhaps below another page
    }
  };
  const details = useArticleDetails({ articleDefaults: params?.article ?? {}, programId, onGoBack });
  const { article, isLoading, retry } = details;
  if (isLoading) {
    return <ArticleLoading onGoBack={onGoBack} />;
  }
  if (retry) {
    return <ArticleError onRetry={retry} onGoBack={onGoBack} />;
  }
  const Container = containers[article.type ?? ''] ?? TextArticleContainer;
  const finish = () => {
    if (!isLeft.current) {
      details.onFinish();
      void fireEvent({ name: 'finish_article', params: { articleId: article.id } });
    }
  };
  return <Container article={article} onGoBack={onGoBack} onFinish={finish} />;
}

const styles = StyleSheet.create({ page: { flex: 1 } });
