/** Whether this runs while a component is drawn, and not later in an effect or for a press. */
const isDrawn = (node) => {
  const { id, parent, type } = node;
  if (type === 'Program') return false;
  if (!type.includes('Function')) return isDrawn(parent);
  if (/^(use)?[A-Z]/.test(id?.name ?? parent.id?.name)) return true;
  return parent.type === 'CallExpression' && !/Effect|Callback/.test(parent.callee.name) && isDrawn(parent);
};

/** React's compiler keeps what is read without a hook. `react/purity` finds clocks that are, and this the language. */
const drawnLanguage = {
  create: (context) => ({
    CallExpression(node) {
      if (node.callee.name !== 'getUserLocale' || !isDrawn(node)) return;
      context.report({ node, message: 'Draw by `i18n.language` of `useTranslation`, which follows a change.' });
    },
  }),
};

/** A phone reads out only what the app tells it to. */
const spokenAlert = {
  create: (context) => ({
    JSXAttribute(node) {
      if (!/^(accessibilityR|r)ole$/.test(node.name.name) || node.value?.value !== 'alert') return;
      context.report({ node, message: 'Take `AlertRegion`, which is read out on phones too.' });
    },
  }),
};

export default { meta: { name: 'app' }, rules: { 'drawn-language': drawnLanguage, 'spoken-alert': spokenAlert } };
