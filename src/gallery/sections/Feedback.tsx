import { Alert } from '@/design/Alert';
import { Button, ButtonVariant } from '@/design/Button';
import PaddedContentContainer from '@/design/ContentContainer';
import LoadingIndicator from '@/design/Loading';
import { BodyText } from '@/design/text';
import { showToast } from '@/design/Toast';

import { GalleryExample, GalleryPage } from '../GalleryPage';

const variants = ['success', 'warning', 'error', 'info'] as const;

export default function FeedbackGallery() {
  return (
    <GalleryPage>
      <GalleryExample title="Toast">
        <Button onPress={() => showToast({ text: 'Session added to calendar' })} title="Success" />
        <Button
          onPress={() =>
            showToast({ text: 'There was an error adding this session to your calendar', visibilityTime: 5000 })
          }
          title="A longer one, for five seconds"
        />
        <Button
          onPress={() => showToast({ text: 'تمت إضافة الجلسة', type: 'info', position: 'bottom', autoHide: false })}
          title="Plain, at the bottom, until it is tapped"
        />
      </GalleryExample>
      {variants.map((variant) => (
        <GalleryExample key={variant} title={`Alert: ${variant}`}>
          <Alert body="You can go on from where you stopped." title="Your answers are kept" variant={variant} />
          <Alert
            body="You can go on from where you stopped."
            orientation="vertical"
            title="Your answers are kept"
            variant={variant}
          />
        </GalleryExample>
      ))}
      <GalleryExample title="Alert: parts">
        <Alert title="A title alone" variant="info" />
        <Alert body="A text alone, long enough to take a second line on a phone at least." variant="info" />
        <Alert body="يمكنك المتابعة من حيث توقفت." title="تم حفظ إجاباتك" variant="info" />
        <Alert variant="error">
          <Button title="Try again" variant={ButtonVariant.Outlined} />
        </Alert>
        <Alert
          body="We could not load this."
          orientation="vertical"
          title="Terminvereinbarungsdienst gestört"
          variant="error"
        >
          <Button style={{ marginTop: 12 }} title="Try again" />
        </Alert>
      </GalleryExample>
      <GalleryExample title="Alert: HTML">
        {(['horizontal', 'vertical'] as const).map((orientation) => (
          <Alert
            body={'In danger? Call <a href="tel:999">999</a>.\nOr go to the nearest hospital.'}
            bodyContainsMarkup
            key={orientation}
            orientation={orientation}
            title="Urgent help"
            variant="warning"
          />
        ))}
      </GalleryExample>
      <GalleryExample title="LoadingIndicator">
        <LoadingIndicator />
        <LoadingIndicator size="small" />
      </GalleryExample>
      <GalleryExample title="PaddedContentContainer">
        <PaddedContentContainer>
          <BodyText>Twenty points from either side.</BodyText>
        </PaddedContentContainer>
      </GalleryExample>
    </GalleryPage>
  );
}
