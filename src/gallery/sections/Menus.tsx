import { useState } from 'react';

import { Account, Envelope, Globe, Lock } from '@/design/icons';
import Menu, { MenuItemButton, MenuItemsWrapper } from '@/design/Menu';
import { BodyText } from '@/design/text';

import { GalleryExample, GalleryPage } from '../GalleryPage';

const languages = ['English', 'العربية', 'עברית', '日本語'];

export default function MenusGallery() {
  const [pressed, setPressed] = useState('Nothing yet');
  const [language, setLanguage] = useState(languages[0]);
  const item = (title: string) => ({ title, onPress: () => setPressed(title) });

  return (
    <GalleryPage>
      <GalleryExample title="With icons">
        <Menu
          items={[
            { ...item('Profile'), icon: Account },
            { ...item('Password'), icon: Lock, subtitle: 'Changed in March, on another phone than this one' },
            { ...item('Invite a friend'), icon: Envelope, actionLabel: 'Send' },
            { ...item('اللغة'), icon: Globe, subtitle: 'اختر اللغة التي تظهر بها النصوص' },
          ]}
          title="Account"
        />
      </GalleryExample>
      <GalleryExample title="Plain">
        <Menu
          items={[
            item('About the app'),
            { ...item('הורדות'), subtitle: 'מה נשמר בטלפון הזה', actionLabel: 'מחיקה' },
            { ...item('What we keep'), subtitle: 'And for how long' },
            item('A title so long that it has to take a second line on a phone'),
            { ...item('A long title beside the text of an action at its end'), actionLabel: 'Change' },
          ]}
        />
      </GalleryExample>
      <GalleryExample title="One item">
        <Menu items={[item('Sign out')]} />
      </GalleryExample>
      <GalleryExample title="Rows to choose from">
        <MenuItemsWrapper>
          {languages.map((name, index) => (
            <MenuItemButton
              accessibilityLabel={name}
              accessibilityRole="radio"
              aria-checked={name === language}
              isLastItem={index === languages.length - 1}
              key={name}
              onPress={() => setLanguage(name)}
            >
              <BodyText weight={name === language ? '700' : '400'}>{name}</BodyText>
            </MenuItemButton>
          ))}
        </MenuItemsWrapper>
      </GalleryExample>
      <GalleryExample title="Pressed last">
        <BodyText>{pressed}</BodyText>
      </GalleryExample>
    </GalleryPage>
  );
}
