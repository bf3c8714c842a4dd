import { type ParamListBase, type RouteProp, useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import type { ComponentType } from 'react';

import { withProps } from '@/app/withProps';

type Names = string | readonly string[] | Readonly<Record<string, string>>;

/** Each parameter's name with the one of its prop. */
const readNames = (names: Names): readonly (readonly [string, string])[] => {
  if (typeof names === 'string') return [[names, names]];
  return Array.isArray(names) ? names.map((name) => [name, name] as const) : Object.entries(names);
};

/** Hands a screen parameters of its route as props, under names of their own if need be. */
export const withNavigationParams =
  (names: Names) =>
  <Props extends object>(Screen: ComponentType<Props>) =>
    function WithNavigationParams(props: Partial<Props> & { route: RouteProp<ParamListBase> }) {
      const params = props.route.params as Readonly<Record<string, unknown>> | undefined;
      const added = readNames(names)
        .filter(([name]) => !params || name in params)
        .map(([name, prop]) => [prop, params ? params[name] : null]);
      return <Screen {...(props as unknown as Props)} {...Object.fromEntries(added)} />;
    };

export interface WithNavigateBackHandlerProps {
  onNavigateBack: () => unknown;
}

/** The way back: the route's own, or else to the screen before. */
export const withNavigateBackHandler = withProps((): WithNavigateBackHandlerProps => {
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<Record<string, { onNavigateBack?: unknown } | undefined>>>();
  return {
    onNavigateBack: () =>
      typeof params?.onNavigateBack === 'function' ? params.onNavigateBack() : navigation.goBack(),
  };
});

export const withNavigationFocus = withProps(() => ({ isFocused: useIsFocused() }));
