import { type PropsWithChildren, useEffect, useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { Alert } from '@/design/Alert';
import { Button, type ButtonProps } from '@/design/Button';
import PaddedContentContainer, { formWidthStyle } from '@/design/ContentContainer';
import { KeyboardAvoidingView } from '@/design/inputs';

export interface FormMessage {
  variant: 'success' | 'error';
  title: string;
}

interface Props {
  /** Tells the user whether the last submission succeeded. */
  message?: FormMessage;
  submitButton: ButtonProps;
}

/** A settings screen with a form and its submit button. */
export const FormPage = ({ message, submitButton, children }: PropsWithChildren<Props>) => {
  const scrollView = useRef<ScrollView>(null);

  useEffect(() => {
    // The message is at the top of the page. On a small phone, the user has scrolled past it to reach the submit
    // button.
    if (message) scrollView.current?.scrollTo({ y: 0 });
  }, [message]);

  return (
    <KeyboardAvoidingView style={styles.screen}>
      <SafeAreaView edges={['bottom', 'left', 'right']} style={styles.screen}>
        <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled" ref={scrollView}>
          <PaddedContentContainer style={formWidthStyle}>
            {message && <Alert busy={submitButton.loading} outerStyle={styles.message} {...message} />}
            {children}
            <Button {...submitButton} style={styles.button} />
          </PaddedContentContainer>
        </ScrollView>
      </SafeAreaView>
    </KeyboardAvoidingView>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { paddingVertical: 24 },
  message: { marginBottom: 24 },
  button: { alignSelf: 'flex-end' },
});
