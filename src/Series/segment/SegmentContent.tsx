import PaddedContentContainer from '@/design/ContentContainer';

import { CourseErrorMessage } from '../CourseErrorMessage';
import { ImageSegment } from './image/ImageSegment';
import { MediaSegment } from './media/MediaSegment';
import { QuestionnaireSegment } from './questionnaire/QuestionnaireSegment';
import { SegmentHeader } from './SegmentHeader';
import { TextSegment } from './text/TextSegment';
import type { OpenedSegment } from './useOpenedSegment';

export const SegmentContent = (opened: OpenedSegment) => {
  switch (opened.content.primarySegmentType) {
    case 'text':
      return <TextSegment {...opened} />;
    case 'image':
      return <ImageSegment {...opened} />;
    case 'audio':
    case 'video':
      return <MediaSegment {...opened} />;
    case 'questionnaire':
      return <QuestionnaireSegment {...opened} />;
    case undefined:
      return (
        <>
          <PaddedContentContainer>
            <SegmentHeader {...opened} />
          </PaddedContentContainer>
          <CourseErrorMessage />
        </>
      );
  }
};
