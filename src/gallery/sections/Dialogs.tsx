import { NavigationContainer, NavigationIndependentTree, useNavigation, useTheme } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { createStackNavigator } from '@/app/navigation/stacks';
import { Button, ButtonVariant } from '@/design/Button';
import Modal, {
  ErrorModal,
  ModalActions,
  ModalActionsVariant,
  ModalContent,
  ModalCopy,
  ModalTitle,
  useModalState,
} from '@/design/Modal';
import { BodyText, HeadingText } from '@/design/text';
import { TransparentModal, TransparentModalProvider } from '@/design/TransparentModal';

import { GalleryExample, GalleryPage } from '../GalleryPage';

const story = 'Breathe in slowly, hold it for a moment, and let it go again. '.repeat(30);

const Opener = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <Button onPress={onPress} size="medium" title={title} variant={ButtonVariant.Outlined} />
);

const Question = ({ closeHeader }: { closeHeader?: boolean }) => {
  const { show, openModal, closeModal } = useModalState();
  const next = useModalState();
  return (
    <>
      <Opener onPress={openModal} title={closeHeader ? 'With a cross and no line' : 'A question, and then a word'} />
      <Modal closeHeader={closeHeader} onClose={closeModal} onDismiss={next.openModal} open={show}>
        <ModalContent>
          <ModalTitle>Clear this chat?</ModalTitle>
          <ModalCopy>What you wrote goes away for good.</ModalCopy>
        </ModalContent>
        <ModalActions variant={closeHeader ? ModalActionsVariant.BORDERLESS : ModalActionsVariant.DEFAULT}>
          <Button onPress={closeModal} size="medium" title="Clear" variant={ButtonVariant.Danger} />
          <Button onPress={closeModal} size="medium" title="Keep it" variant={ButtonVariant.Outlined} />
          <Button onPress={closeModal} size="medium" title="Not now" variant={ButtonVariant.Ghost} />
        </ModalActions>
      </Modal>
      <ErrorModal
        onCloseModal={next.closeModal}
        show={next.show}
        subtitle="It came after the first had gone."
        title=""
      />
    </>
  );
};

const Failure = (props: { name: string; title?: string; subtitle?: string }) => {
  const { show, openModal, closeModal } = useModalState();
  return (
    <>
      <Opener onPress={openModal} title={props.name} />
      <ErrorModal onCloseModal={closeModal} show={show} subtitle={props.subtitle} title={props.title} />
    </>
  );
};

type Sheets = { Start: undefined; Short: undefined; Long: undefined; Edge: undefined; Firm: undefined };

const Start = () => {
  const { navigate } = useNavigation<{ navigate: (name: keyof Sheets) => void }>();
  return (
    <GalleryPage>
      <GalleryExample title="Modal">
        <Question />
        <Question closeHeader />
      </GalleryExample>
      <GalleryExample title="ErrorModal">
        <Failure name="As it is" />
        <Failure name="In Arabic" subtitle="يرجى المحاولة مرة أخرى لاحقًا" title="حدث خطأ ما" />
        <Failure name="Longer than the screen" subtitle={story} title="A long story" />
      </GalleryExample>
      <GalleryExample title="TransparentModal">
        <Opener onPress={() => navigate('Short')} title="Short" />
        <Opener onPress={() => navigate('Long')} title="Longer than the screen" />
        <Opener onPress={() => navigate('Edge')} title="Up to its edges" />
        <Opener onPress={() => navigate('Firm')} title="Stays when the shade is tapped" />
      </GalleryExample>
    </GalleryPage>
  );
};

const Short = () => (
  <TransparentModal accessibilityLabel="The science behind it">
    <HeadingText>The science behind it</HeadingText>
    <BodyText>A sheet is as high as what it holds.</BodyText>
    <BodyText style={styles.rightToLeft}>خذ نفسًا عميقًا، ثم أخرجه ببطء.</BodyText>
  </TransparentModal>
);

const Long = () => (
  <TransparentModal accessibilityLabel="A long story">
    <BodyText>{story}</BodyText>
  </TransparentModal>
);

const Edge = () => (
  <TransparentModal accessibilityLabel="The beginning of a story" noPadding>
    <BodyText>{story.slice(0, 300)}</BodyText>
  </TransparentModal>
);

const Firm = () => {
  const { goBack } = useNavigation();
  return (
    <TransparentModal accessibilityLabel="Firm" onVoidAreaPress={() => undefined}>
      <Button onPress={goBack} size="medium" title="Close" />
    </TransparentModal>
  );
};

const Stack = createStackNavigator<Sheets>();

export default function DialogsGallery() {
  const theme = useTheme();
  return (
    <NavigationIndependentTree>
      <NavigationContainer theme={theme}>
        <TransparentModalProvider>
          <Stack.Navigator screenOptions={{ headerShown: false, cardStyle: styles.card }}>
            <Stack.Screen component={Start} name="Start" />
            <Stack.Group screenOptions={{ presentation: 'transparentModal' }}>
              <Stack.Screen component={Short} name="Short" />
              <Stack.Screen component={Long} name="Long" />
              <Stack.Screen component={Edge} name="Edge" />
              <Stack.Screen component={Firm} name="Firm" />
            </Stack.Group>
          </Stack.Navigator>
        </TransparentModalProvider>
      </NavigationContainer>
    </NavigationIndependentTree>
  );
}

const styles = StyleSheet.create({
  card: { flex: 1 },
  rightToLeft: { writingDirection: 'rtl', textAlign: 'right' },
});
