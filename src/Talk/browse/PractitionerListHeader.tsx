import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { RouteName } from '@/app/navigation/routeNames';
import { track } from '@/app/tracking';
import { Button, ButtonVariant } from '@/design/Button';
import { Filter } from '@/design/icons';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';

import { FiltersCounter } from '../filters/FiltersCounter';
import { countSelectedFilters, FILTERS_LIST } from '../filters/filtersState';
import { usePractitionerFilters } from '../filters/PractitionerFiltersProvider';
import { FilterTags } from '../filters/FilterTags';
import { useClearFilters } from '../filters/useClearFilters';
import { Section, TouchableText } from '../layout/parts';
import { TalkHeader } from '../layout/TalkHeader';

const FilterButton = ({ count }: { count: number }) => {
  const { t } = useTranslation('talk');
  const { textColor } = useTheme().button.secondary.default;
  const navigation = useNavigation();
  const title = t('browse_practitioners.filter_panel.title');

  const open = () => {
    track('talk-browse-practitioner-filters-opened');
    navigation.navigate(RouteName.App, { screen: RouteName.TalkPractitionerFilters });
  };

  return (
    <Button accessibilityLabel={title} onPress={open} variant={ButtonVariant.Outlined}>
      <View style={styles.words}>
        <Filter height={16} primaryColor={textColor} width={16} />
        <BodyText color={textColor} sizes={[FontSizes.fontSize16]} style={styles.text}>
          {title}
        </BodyText>
        <FiltersCounter count={count} />
      </View>
    </Button>
  );
};

export const PractitionerListHeader = () => {
  const { t } = useTranslation('talk');
  const { filtersState } = usePractitionerFilters();
  const { link } = useTheme().colors.text;
  const clear = useClearFilters('pill');
  const count = countSelectedFilters(filtersState);

  return (
    <>
      <TalkHeader />
      <Section reducedPadding={count > 0}>
        <FilterButton count={count} />
      </Section>
      {count > 0 && (
        <Section reducedPadding>
          <FilterTags options={FILTERS_LIST.flatMap((category) => filtersState[category])}>
            <TouchableText accessibilityLabel={t('action.clear_all')} onPress={clear}>
              <BodyText color={link} numberOfLines={1} sizes={[FontSizes.fontSize14]}>
                {t('action.clear_all')}
              </BodyText>
            </TouchableText>
          </FilterTags>
        </Section>
      )}
    </>
  );
};

const styles = StyleSheet.create({
  words: { flexDirection: 'row', alignItems: 'center' },
  text: { flexShrink: 1, marginLeft: 8 },
});
