/** Whether the player shows a tool with its view for sound. */
export const isAudioTool = (tool: { mediaType?: { value?: string | null } | null }): boolean =>
  tool.mediaType?.value === 'audio';
