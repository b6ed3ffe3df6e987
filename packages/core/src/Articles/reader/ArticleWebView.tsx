/*
 * Shows a chapter that is a web page inside the app, followed by an optional card and the button
 * to continue. `useWebPage` turns the address into a page, and `WebPage` displays it and reports
 * back through callbacks: when it is ready, which link was tapped and where to scroll. The outer
 * `ScrollView` does the scrolling, so jumps inside the page have to be translated into its
 * coordinates. The card and the button wait until the page is ready, while a failed load shows a
 * warning with a retry instead.
 */
import { openLink } from '@kelvo/platform/links';
import { WebPage, type PageFont } from '@kelvo/platform/webPage';
import { getTheme, typography } from '@kelvo/theme';
import { useNavigation } from '@react-navigation/native';
import { type StackNavigationProp } from '@react-navigation/stack';
import { memo, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { isApiUrl } from '../../Api';
import { useAutomaticLogout } from '../../Features/TwoFactorAuthentication';
import { PersonalizedRecipesScreenNames, ScreenNames } from '../../Routes';
import { useInsets } from '../../UI/layouts';
import { OfflineWarning } from '../../UI/overlays';
import { useHoldPages } from '../../UI/pager';
import { type ArticleSummary } from '../articleRecord';
import { navigateToArticle } from '../navigateToArticle';
import { ArticleRecipeCard, type CardContent, CardContentTypes } from './ArticleRecipeCard';
import { ChapterButton } from './ChapterButton';
import { useLinkedRecipes } from './useLinkedRecipes';
import { useRecipeList } from './useRecipeList';
import { useWebPage } from './useWebPage';
import { WebviewCss } from './WebviewCss';
import { Loading } from '../../UI/loading';

export interface ArticleWebViewProps {
  uri: string;
  /** What a screen reader calls the page. */
  title?: string;
  /**
   * Passed to `ChapterButton` together with both callbacks, so the caller can supply `onPressNext`
   * and `onPressFinish` for each chapter.
   */
  isLastChapter: boolean;
  onPressNext: () => void;
  onPressFinish: () => void;
  /**
   * At most one card is shown. If several links are set, a recipe goes before a recipe list, and a
   * list before an article.
   */
  recipeId?: number | null;
  recipeListId?: number | null;
  linkedArticle?: ArticleSummary | null;
  /**
   * Needed only to open a linked article.
   */
  programId: number;
  testID?: string;
}

/**
 * Gives the app's fonts to the web page under these family names. Two entries share a family and
 * differ in weight.
 */
const pageFonts: readonly PageFont[] = [
  { family: 'Work Sans', font: typography.regular },
  { family: 'Work Sans', weight: 600, font: typography.semibold },
  { family: 'Recoleta-Bold', weight: 500, font: typography.recoletaBold },
];

/** The card with the recipe, recipe list or article that the chapter links to, and a function that opens it. */
function useCard({ recipeId, recipeListId, linkedArticle, programId }: ArticleWebViewProps) {
  const navigation = useNavigation<StackNavigationProp<Record<string, object | undefined>>>();
  // Hooks must run on every render, so a chapter without a recipe passes an empty list instead of
  // skipping the call. `recipe` is undefined as long as the list has no first element.
  const [recipe] = useLinkedRecipes(recipeId ? [recipeId] : []).recipes;
  const { name, image, recipes } = useRecipeList(recipeListId);
  if (recipe) {
    const card: CardContent = { contentType: CardContentTypes.recipe, content: recipe };
    return { card, open: () => navigation.navigate(PersonalizedRecipesScreenNames.RecipeDetails, { recipeId }) };
  }
  if (recipeListId) {
    const card: CardContent = { contentType: CardContentTypes.recipeList, content: { id: recipeListId, name, image } };
    // Only a list known to be empty hides the card. While `recipes` is undefined, the comparison
    // is false and the card is shown.
    const isEmpty = recipes?.length === 0; // the user tolerates none of its recipes
    return isEmpty ? undefined : { card, open: () => navigation.navigate(ScreenNames.ArticleRecipes, { recipeListId }) };
  }
  if (linkedArticle) {
    const card: CardContent = { contentType: CardContentTypes.linkedArticle, content: linkedArticle };
    return { card, open: () => navigateToArticle({ article: linkedArticle, programId, navigation }) };
  }
  return undefined;
}

/** A chapter: its web page, a card with a linked recipe or article, and a button to the next chapter. */
export const ArticleWebView = memo(function ArticleWebView(props: ArticleWebViewProps) {
  const { uri, title = '', isLastChapter, onPressNext, onPressFinish, testID } = props;
  const insets = useInsets();
  const scroller = useRef<ScrollView>(null);
  const { page, goTo, hasFailed, tryAgain } = useWebPage(uri);
  const { onActivity } = useAutomaticLogout();
  const holdPages = useHoldPages();
  // Becomes false when the first page is ready and is never set back, so the card and the button
  // stay while the user follows links within the chapter.
  const [isLoading, setLoading] = useState(true);
  const link = useCard(props);
  const address = page?.address;
  // Following a link keeps this scroller mounted, so without the reset a new page would appear at
  // the old page's scroll position.
  useEffect(() => {
    scroller.current?.scrollTo({ y: 0, animated: false });
  }, [address]);

  // The ending is tested before the host, so a PDF leaves the app even if it comes from the API's
  // own address.
  const follow = (target: string) => {
    // Pages of other websites can't be loaded into the app, so the browser opens them.
    if (target.endsWith('pdf') || !isApiUrl(target)) {
      void openLink(target);
    } else {
      // When `useWebPage` then returns a page with another address, the changed `key` mounts a
      // fresh `WebPage` and the effect above scrolls to the top.
      goTo(target);
    }
  };
  return (
    <ScrollView ref={scroller} testID={testID} contentContainerStyle={[styles.content, { paddingBottom: insets.bottom + 16 }]}>
      <View style={styles.page}>
        {page && (
          <WebPage
            {...page}
            key={address}
            title={title}
            style={WebviewCss}
            fonts={pageFonts}
            onReady={() => {
              setLoading(false);
            }}
            onLink={follow}
            onUse={onActivity}
            onTouch={holdPages}
            onPlace={(top) => scroller.current?.scrollTo({ y: top + PAGE_TOP })}
          />
        )}
      </View>
      {link && !isLoading && <ArticleRecipeCard cardContent={link.card} onCardPress={link.open} />}
      {!page && hasFailed ? (
        <OfflineWarning onRetry={tryAgain} />
      ) : isLoading ? (
        <Loading size="large" color={getTheme().colors.primary} style={styles.spinner} />
      ) : (
        <View style={styles.buttons}>
          <ChapterButton isLast={isLastChapter} onNext={onPressNext} onFinish={onPressFinish} nextID="articleNextButton" />
        </View>
      )}
    </ScrollView>
  );
});

/**
 * The space above the web page. `onPlace` reports positions within the page, so it adds this
 * margin: a target at 200 is scrolled to 216. It must stay above `styles`, which reads it as soon
 * as the module loads.
 */
const PAGE_TOP = 16;

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  page: { marginHorizontal: 20, marginTop: PAGE_TOP, marginBottom: 16 },
  spinner: { flexGrow: 1 },
  buttons: { flexGrow: 1, justifyContent: 'flex-end', marginHorizontal: 16, marginTop: 24 },
});
