import { type ReactNode, useCallback, useEffect, useMemo } from 'react';
import { Animated, FlatList, StyleSheet, View } from 'react-native';
import type { TextDocument } from '@/api/transforms/search/fullText';
import { FULL_TEXT_SEARCH_QUERY_FIELD_KEY as fieldKey, fullTextSearchQueryValue } from '@/core/forms/forms.selectors';
import { useDispatch, useSelector, useStore } from '@/core/store/hooks';
import { COLUMN, MOTION } from '@/core/theme/design.tokens';
import { toggleOff } from '@/core/uiSlices/simpleToggle.actions';
import { toggleFullTextSearchSel } from '@/core/uiSlices/simpleToggle.selectors';
import { EMPTY_LIST } from '@/core/util/empty';
import { useIsInFront, useNavigator } from '@/navigation/toolkit';
import { animateNextLayout, easeInOutCubic } from '@/platform/animation';
import { useInsets } from '@/platform/safeArea';
import { unreachable } from '@/platform/unreachable';
import {
  getFullTextSearchSuggest,
  setFullTextSearchQuery,
} from '@/shop/search/fullTextSearch/fullTextSearchSuggest.actions';
import {
  getFullTextSearchSuggestionsSelector,
  getFullTextSearchSuggestState,
} from '@/shop/search/fullTextSearch/fullTextSearchSuggest.selectors';
import { removeHTMLEntities } from '@/ui/htmlText';
import { useAnnounced } from '@/ui/useAnnounced';
import { useLingering } from '@/ui/useElapsed';
import { useFollowing } from '@/ui/useFollowing';
import { EmptyListMessage } from './EmptyListMessage';
import { SearchSuggestionListItem, type Suggestion } from './SearchSuggestionListItem';

interface SearchSuggestionListProps {
  /** That of the header whose search it serves. */
  searchType?: string;
  curtainColor?: string;
  /** How far the curtain reaches up beyond the content, behind a header without a ground of its own. */
  offset?: number;
  /** The content of the screen. */
  children: ReactNode;
}

/** Covers the content while the header's search is open, and lists the products that the typed text may mean. */
export const SearchSuggestionList = ({
  searchType = 'nativeToolbar',
  curtainColor = 'rgba(0, 0, 0, 0.8)',
  offset = 0,
  children,
}: SearchSuggestionListProps) => {
  const dispatch = useDispatch();
  const { navigate } = useNavigator();
  const isInFront = useIsInFront();
  const { bottom } = useInsets();
  const isOn = useMemo(() => toggleFullTextSearchSel(searchType), [searchType]);
  const isOpen = (useSelector(isOn) ?? false) && isInFront;
  const { suggestions, message } = useSuggestions(isOpen);
  const hasSuggestions = suggestions.length > 0;
  const { duration, easing } = MOTION.press;
  const presence = useFollowing(isOpen, duration, easing);
  const listOpacity = useFollowing(hasSuggestions, 500, easeInOutCubic);
  const isRendered = useLingering(duration, isOpen);

  const close = useCallback(() => void dispatch(toggleOff(isOn)), [dispatch, isOn]);
  const open = useCallback(
    ({ productType, productId, name }: Suggestion) => {
      navigate(`${productType}_Details`, { productId, name, productType });
      close();
    },
    [navigate, close],
  );

  return (
    <View style={styles.page}>
      <View collapsable={false} style={styles.page} {...(isOpen && unreachable)}>
        {children}
      </View>
      {isRendered && (
        <View
          aria-hidden={!isOpen}
          style={[styles.layer, { top: -offset }, isOpen ? { backgroundColor: curtainColor } : styles.untouchable]}
        >
          <Animated.View style={[styles.layer, { top: offset, backgroundColor: curtainColor, opacity: presence }]}>
            <EmptyListMessage isShown={!hasSuggestions} message={message} onPress={close} />
            <Animated.View style={[styles.layer, !hasSuggestions && styles.untouchable, { opacity: listOpacity }]}>
              <FlatList
                data={suggestions}
                keyExtractor={({ key }) => key}
                renderItem={({ item }) => <SearchSuggestionListItem item={item} onPress={open} />}
                indicatorStyle="white"
                keyboardShouldPersistTaps="handled"
                // So that no row stays behind the keyboard.
                keyboardDismissMode="on-drag"
                contentContainerStyle={[styles.rows, { paddingBottom: bottom }]}
              />
            </Animated.View>
          </Animated.View>
        </View>
      )}
    </View>
  );
};

/** What the typed text may mean, and what to say while that is nothing. Each search begins without a text. */
const useSuggestions = (isOpen: boolean) => {
  const { dispatch, getState } = useStore();
  const queryText = useSelector(fullTextSearchQueryValue);
  const documents = useSelector((state) => getFullTextSearchSuggestionsSelector(state, { fieldKey }));
  const { updating, error } = useSelector(getFullTextSearchSuggestState);

  useEffect(() => {
    if (isOpen) dispatch(setFullTextSearchQuery(''));
  }, [isOpen, dispatch]);
  useEffect(() => {
    if (!isOpen) return;
    animateNextLayout();
    // Read anew: the text of the last search has just been emptied.
    const query = String(fullTextSearchQueryValue(getState()) ?? '');
    void dispatch(getFullTextSearchSuggest({ query, fieldKey }));
  }, [isOpen, queryText, dispatch, getState]);

  // After a failure there are still those for the text before.
  const isAnswered = queryText && !error;
  const suggestions = useMemo(
    () => (isAnswered ? documents.flatMap(suggestionOf) : EMPTY_LIST),
    [isAnswered, documents],
  );
  const outcome = error ? 'THE RESULTS DID NOT LOAD' : 'NO RESULTS TO DISPLAY';
  const isOver = queryText && !updating && suggestions.length === 0;
  useAnnounced(isOpen && isOver ? outcome : undefined);
  return { suggestions, message: isOver ? outcome : 'LETS SEE WHAT WE FIND...' };
};

const openTypes = ['HOTEL', 'SHOW', 'ATTRACTION', 'TOUR'] as const;

/** None for what is not sold, or has no page in the app. */
const suggestionOf = (document: TextDocument): Suggestion | [] => {
  const { DocId, ProductId, ProductType, ProductTypeCode, Sellable, Title } = document;
  const productType = openTypes.find((type) => type === ProductTypeCode);
  if (!Sellable || !productType || !ProductType || ProductId === undefined) return [];
  return {
    key: DocId ?? String(ProductId),
    productId: ProductId,
    name: removeHTMLEntities(Title),
    type: removeHTMLEntities(ProductType),
    productType,
  };
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  layer: StyleSheet.absoluteFill,
  untouchable: { pointerEvents: 'none' },
  rows: COLUMN,
});
