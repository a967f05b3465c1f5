import type { ComponentType } from 'react';
import { useSelector } from '@/core/store/hooks';
import { getFeature } from './featureToggle.selectors';

interface FeatureToggleProps<Props extends object> {
  enabled: boolean;
  /** Handed on to the component that is rendered. */
  ownProps: Props;
  Component?: ComponentType<Props>;
  AltComponent?: ComponentType<Props>;
}

/** `featureToggle(FLAG)(A, B)` is a component that renders A while the flag is on, else B. Either can be left out. */
export const featureToggle =
  (flagId: string) =>
  <Props extends object>(Component?: ComponentType<Props>, AltComponent?: ComponentType<Props>) =>
    function ToggledByFeature(ownProps: Props) {
      const enabled = useSelector((state) => getFeature(state)(flagId));
      return <FeatureToggle enabled={enabled} ownProps={ownProps} Component={Component} AltComponent={AltComponent} />;
    };

export const FeatureToggle = <Props extends object>({
  enabled,
  ownProps,
  Component,
  AltComponent,
}: FeatureToggleProps<Props>) => {
  const Chosen = enabled ? Component : AltComponent;
  return Chosen ? <Chosen {...ownProps} /> : null;
};
