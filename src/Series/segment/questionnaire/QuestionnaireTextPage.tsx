import type { ReactNode, RefObject } from 'react';
import { ScrollView, StyleSheet, type Text } from 'react-native';

import { FooterBar } from '@/Common/bars';
import { AlertRegion } from '@/design/accessibility';
import { formWidthStyle, MOBILE_PADDING } from '@/design/ContentContainer';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';

interface TextStepProps {
  header: ReactNode;
  paragraphs: readonly string[];
  firstParagraphRef?: RefObject<Text | null>;
  error?: string;
  /** Set this during a retry, so that screen readers announce the error again if the retry fails. */
  isRetrying?: boolean;
  children: ReactNode;
}

/** A page of text before or after the questions of a questionnaire. */
export const QuestionnaireTextPage = ({
  header,
  paragraphs,
  firstParagraphRef,
  error,
  isRetrying,
  children,
}: TextStepProps) => {
  const { text } = useTheme().colors;

  return (
    <>
      <ScrollView contentContainerStyle={styles.content}>
        {header}
        {paragraphs.map((paragraph, index) => (
          <BodyText
            color={text.primary}
            key={paragraph}
            ref={index === 0 ? firstParagraphRef : undefined}
            sizes={[FontSizes.fontSize16]}
          >
            {paragraph}
          </BodyText>
        ))}
      </ScrollView>
      <FooterBar>
        {error && (
          <AlertRegion aria-busy={isRetrying} style={styles.error}>
            <BodyText align="center" color={text.error} sizes={[FontSizes.fontSize14]}>
              {error}
            </BodyText>
          </AlertRegion>
        )}
        {children}
      </FooterBar>
    </>
  );
};

const styles = StyleSheet.create({
  content: { ...formWidthStyle, gap: 16, paddingHorizontal: MOBILE_PADDING, paddingBottom: 16 },
  error: { marginBottom: 16 },
});
