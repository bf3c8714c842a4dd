import { withoutPrototype } from '@/design/contentCategories/withoutPrototype';
import { Headphones2, type Icon, Television } from '@/design/icons';

export const ToolTypes = { video: 'video', audio: 'audio' } as const;

const toolMediaIcons = withoutPrototype<Icon>({ [ToolTypes.video]: Television, [ToolTypes.audio]: Headphones2 });

export const getToolMediaTypeIcon = (mediaType?: string | null) => (mediaType ? toolMediaIcons[mediaType] : undefined);
