export const isAudioTool = (tool: { mediaType?: { value?: string | null } | null }): boolean =>
  tool.mediaType?.value === 'audio';
