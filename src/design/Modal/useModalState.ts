import { useCallback, useMemo, useState } from 'react';

/** Whether one dialog is open. */
export const useModalState = (initial = false) => {
  const [show, setShow] = useState(initial);
  const openModal = useCallback(() => setShow(true), []);
  const closeModal = useCallback(() => setShow(false), []);
  return useMemo(() => ({ show, setShow, openModal, closeModal }), [show, openModal, closeModal]);
};
