import { type ComponentType, type ReactNode, useEffect, useEffectEvent, useReducer, useRef, useState } from 'react';
import { Animated, Easing, type ScrollView, StyleSheet, View } from 'react-native';
import { SPACE } from '@/core/theme/design.tokens';
import { isRecord } from '@/core/util/isRecord';
import { NavigationService } from '@/navigation/NavigationService';
import { animate, timing } from '@/platform/animation';
import { onBackPress } from '@/platform/backButton';
import { moveFocus } from '@/platform/focus';
import { afterInteractions } from '@/platform/interactions';
import { prefersReducedMotion } from '@/platform/reducedMotion';
import { Surface } from '../widgets/Surface';
import { type Fields, stepMoves } from './stepMoves';
import { STEP_STATUS, StepProgressHeader } from './StepProgressHeader';

/** @public */
export { STEP_STATUS };

/** To the next step, to the one with this index, or to the next one with a record for its page. */
type Next = (arg?: number | Fields) => void;
type Back = (index?: number) => void;

/** What every page gets, beside `extraProps` and what the last `next` handed on. */
export interface StepPageProps {
  /** Takes the page's scroll view, for the button below the page. */
  innerRef: (scroll: ScrollView | null) => void;
  next: Next;
  back: Back;
  /** Lays these fields over those that the steps share. */
  saveState: (fields: Fields) => void;
  getState: () => Fields;
}

export interface Step<Extra extends object> {
  label: string;
  icon: string;
  iconColor?: string;
  /** A tap on its indicator does nothing. */
  disabled?: boolean;
  component: ComponentType<StepPageProps & Extra>;
}

interface MultiStepProps<Extra extends object> {
  steps: readonly Step<Extra>[];
  hideLabels?: boolean;
  /** False: steps change at once, without fading. */
  animate?: boolean;
  onNext?: () => void;
  onBack?: () => void;
  /** Runs when the last step asks for the next one. */
  onFinish?: () => void;
  getCurrentTitle?: (label: string) => void;
  /** Gets what the host's own back arrow should do: nothing special on the first step, `finalStepFunc` on the last. */
  getCurrentBackStatus?: (action: (() => void) | undefined) => void;
  finalStepFunc?: () => void;
  stepButton?: (wizard: { scrollRef?: ScrollView; next: Next; back: Back; currentStep: number }) => ReactNode;
  extraProps: Extra;
}

/** Shows one step of a sequence at a time, and moves between them. */
export const MultiStep = <Extra extends object>({
  steps,
  hideLabels = false,
  animate: isAnimated = true,
  onNext,
  onBack,
  onFinish,
  getCurrentTitle,
  getCurrentBackStatus,
  finalStepFunc,
  stepButton,
  extraProps,
}: MultiStepProps<Extra>) => {
  const [{ index, handedOn, move }, dispatch] = useReducer(stepMoves, { index: 0 });
  const [state, setState] = useState<Fields>({});
  const [scrollRef, setScrollRef] = useState<ScrollView>();
  const [presence] = useState(() => new Animated.Value(1));
  const last = steps.length - 1;
  const phase = move && (move.hasArrived ? 'in' : 'out');

  const next: Next = (arg) => {
    if (index === last) onFinish?.();
    else dispatch({ type: 'next', from: index, arg });
  };

  const back: Back = (arg) => dispatch({ type: 'back', arg });

  const change = useEffectEvent(() => {
    setScrollRef(undefined);
    dispatch({ type: 'fadedOut' });
    if (move?.isForward) tell('onNext', onNext);
    else tell('onBack', onBack);
  });

  useEffect(() => {
    if (!phase) return undefined;
    const end = () => (phase === 'out' ? change() : dispatch({ type: 'fadedIn' }));
    if (!isAnimated) {
      presence.setValue(1);
      end();
      return undefined;
    }
    let cancel = () => {};
    const toValue = phase === 'out' ? 0 : 1;
    animate(timing(presence, { ...fade, toValue }), (finished) => {
      if (finished) cancel = afterInteractions(end);
    });
    return () => cancel();
  }, [phase, isAnimated, presence]);

  const report = useEffectEvent(() => {
    getCurrentTitle?.(steps[index]?.label ?? '');
    getCurrentBackStatus?.(index === 0 ? undefined : index === last ? finalStepFunc : () => back());
  });

  useEffect(() => report(), [index]);

  // The button that led on may be gone, or lead further already.
  const page = useRef<View>(null);
  const focusedIndex = useRef(index);
  useEffect(() => {
    if (index !== focusedIndex.current) moveFocus(page.current);
    focusedIndex.current = index;
  }, [index]);

  const goBack = useEffectEvent(() => {
    back();
    return index > 0 || move !== undefined;
  });

  useEffect(() => {
    // Another screen may come to lie over this one; the press is then meant for that.
    const ownRoute = NavigationService.getCurrentRoute()?.key;
    return onBackPress(() => NavigationService.isInFront(ownRoute) && goBack());
  }, []);

  const choose = (chosen: number) => {
    if (chosen > index) next(chosen);
    else back(chosen);
  };

  const Page = steps[index]?.component;
  const away = prefersReducedMotion() || !move ? 0 : move.isForward === move.hasArrived ? 15 : -15;
  return (
    <View style={styles.box}>
      <View style={styles.header}>
        <StepProgressHeader
          stepCount={steps.length}
          currentStep={index}
          labels={steps.map(({ label }) => label)}
          indicators={steps}
          hideLabels={hideLabels}
          onPress={choose}
        />
      </View>
      <Surface style={styles.box}>
        <Animated.View
          ref={page}
          role="group"
          aria-label={steps[index]?.label}
          tabIndex={-1}
          style={[
            styles.page,
            {
              opacity: presence,
              transform: [{ translateX: presence.interpolate({ inputRange: [0, 1], outputRange: [away, 0] }) }],
            },
          ]}
        >
          {Page && (
            <Page
              key={index}
              innerRef={(scroll) => {
                // Pages that hand in a new function at each rendering say null in between.
                if (scroll) setScrollRef(scroll);
              }}
              next={next}
              back={back}
              saveState={(fields) => {
                if (!isRecord(fields)) throw new TypeError('state must be an object');
                setState((held) => ({ ...held, ...fields }));
              }}
              getState={() => state}
              {...extraProps}
              {...handedOn}
            />
          )}
        </Animated.View>
      </Surface>
      {stepButton?.({ scrollRef, next, back, currentStep: index })}
    </View>
  );
};

const fade = { duration: 280, easing: Easing.inOut(Easing.ease) };

/** Scripts of experiments can hand in anything. */
const tell = (name: string, listener: unknown) => {
  if (!listener) return;
  if (typeof listener !== 'function') throw new TypeError(`${name} parameter should be a function`);
  listener();
};

const styles = StyleSheet.create({
  box: { flex: 1 },
  page: { flex: 1, outlineWidth: 0 },
  header: { paddingTop: SPACE.sm, paddingBottom: SPACE.lg },
});
