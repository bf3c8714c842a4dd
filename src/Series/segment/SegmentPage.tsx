import type { ScrollViewProps } from 'react-native';

import { FooterBar } from '@/Common/bars';

import { NextStepButton } from '../completion/NextStepButton';
import { useCompleteSegment } from '../completion/useCompleteSegment';
import { CoursePage } from '../CoursePage';
import { SegmentHeader } from './SegmentHeader';
import type { OpenedSegment } from './useOpenedSegment';

interface SegmentPageProps extends ScrollViewProps {
  opened: OpenedSegment;
}

/** Something to read or look at, and the button that leads on. */
export const SegmentPage = ({ opened, children, ...props }: SegmentPageProps) => {
  const { segment } = opened;

  return (
    <>
      <CoursePage {...props}>
        {/* With large text it would leave no room for the rest, if it didn't scroll too. */}
        <SegmentHeader {...opened} />
        {children}
      </CoursePage>
      <FooterBar>
        <NextStepButton completion={useCompleteSegment(segment)} />
      </FooterBar>
    </>
  );
};
