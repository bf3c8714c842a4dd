import { type RouteProp, useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { ScrollView } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { RouteName } from '@/app/navigation/routeNames';
import { Button } from '@/design/Button';
import { formStyle } from '@/design/ContentContainer';
import { useTranslation } from '@/localisation';

import type { TimeSlot } from '../../gateway/records';
import { useDefaultAssignFocus } from '../../hooks/useDefaultAssignFocus';
import { ContentContainer, PageTitle } from '../../layout/parts';
import { countryRequiresState } from '../../location/states';
import type { BookingParamList } from '../../routes';
import { DurationLabel } from '../DurationLabel';
import { SelectedDateTime } from '../SelectedDateTime';
import { isFree } from './freeTimes';
import { PractitionerCalendar } from './PractitionerCalendar';
import { TimeSelector } from './TimeSelector';
import { USClientDisclaimer } from './USClientDisclaimer';
import { useFreeTimes } from './useFreeTimes';

interface Props {
  route: RouteProp<BookingParamList, 'PractitionerBookingDay'>;
}

/** Where a free time is chosen: first the day, then one of its times. */
export const PractitionerBookingDayScreen = ({ route: { params } }: Props) => {
  const { practitioner, country } = params;
  const { t } = useTranslation('talk');
  const navigation = useNavigation();
  const { focusRef } = useDefaultAssignFocus();
  const scroller = useRef<ScrollView>(null);
  const freeTimes = useFreeTimes(practitioner);
  const [selectedDay, setSelectedDay] = useState(() => {
    const [firstDay] = freeTimes.keys();
    return firstDay === undefined ? undefined : new Date(firstDay);
  });
  const [chosenSlot, setChosenSlot] = useState<TimeSlot>();
  const selectedSlot = chosenSlot && isFree(chosenSlot, freeTimes) ? chosenSlot : undefined;

  const selectSlot = (slot: TimeSlot) => {
    setChosenSlot(slot);
    // To the button that goes on.
    scroller.current?.scrollToEnd({ animated: true });
  };

  const confirm = () => navigation.navigate(RouteName.PractitionerBookingRequest, { practitioner, selectedSlot });

  return (
    <SafeAreaView edges={['bottom', 'left', 'right']} style={{ flex: 1 }}>
      <ScrollView ref={scroller}>
        <ContentContainer style={formStyle}>
          <PageTitle ref={focusRef}>{t('booking_flow.page_title', { firstName: practitioner.firstName })}</PageTitle>
          <DurationLabel practitioner={practitioner} />
          {country && countryRequiresState(country) && <USClientDisclaimer />}
          <PractitionerCalendar freeTimes={freeTimes} onSelectDay={setSelectedDay} selectedDay={selectedDay} />
          <SelectedDateTime selectedDay={selectedDay} />
          <TimeSelector
            onSlotSelection={selectSlot}
            selectedSlot={selectedSlot}
            slots={(selectedDay && freeTimes.get(selectedDay.getTime())) ?? []}
          />
          <Button disabled={!selectedSlot} onPress={confirm} title={t('booking_flow.button.confirm')} />
        </ContentContainer>
      </ScrollView>
    </SafeAreaView>
  );
};
