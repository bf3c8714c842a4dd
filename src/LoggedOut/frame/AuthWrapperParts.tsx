import type { Ref } from 'react';
import type { StyleProp, Text, ViewStyle } from 'react-native';

import { widerAndTallerThanS } from '@/design/responsive';
import { BodyText, FeatureText } from '@/design/text';
import { css, styled, useTheme } from '@/design/theme';

interface HeadingProps {
  title: string;
  subtitle?: string | null;
  style?: StyleProp<ViewStyle>;
  titleRef?: Ref<Text>;
}

export const AuthWrapperHeading = ({ title, subtitle, style, titleRef }: HeadingProps) => {
  const { colors, typography } = useTheme();

  return (
    <Heading style={style}>
      <FeatureText
        accessibilityRole="header"
        align="center"
        color={colors.text.primary}
        ref={titleRef}
        sizes={[22, 24, 32]}
        testID="auth-wrapper-heading-title"
        weight={typography.fontWeights.medium}
      >
        {title}
      </FeatureText>
      {subtitle ? (
        <Subtitle align="center" sizes={[16, 18, 24]} testID="auth-wrapper-heading-subtitle">
          {subtitle}
        </Subtitle>
      ) : null}
    </Heading>
  );
};

const Heading = styled.View`
  align-items: center;
  margin-top: 4px;
  margin-bottom: 41px;
`;

const Subtitle = styled(BodyText)`
  margin-top: 8px;
  ${widerAndTallerThanS(css`
    margin-top: 16px;
  `)}
`;

/**
 * Contains the fields of a signed-out screen. Fills the free height and thereby moves the `AuthWrapperFooter` to the
 * bottom of the page.
 */
export const AuthWrapperContent = styled.View`
  flex-grow: 1;
  flex-shrink: 1;
  align-items: flex-start;
  width: 100%;
  margin-bottom: 24px;
`;

/** Contains the buttons of a signed-out screen. */
export const AuthWrapperFooter = styled.View`
  width: 100%;
`;
