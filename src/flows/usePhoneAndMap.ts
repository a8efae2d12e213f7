import { reactive, useTemplateRef } from 'vue'

/**
 * Taps on phone numbers and addresses. The screen places both pop-ups once, beside its lists:
 *
 *   const { phone, addressInfo, arousePhone, arouseMap } = usePhoneAndMap()
 *   <CallPopup ref="callPopup" :phone="phone" />
 *   <MapPop ref="mapPop" :address-info="addressInfo" />
 *
 * and hands over what was tapped, the number in full also where it shows masked.
 */
export function usePhoneAndMap() {
  const callPopup = useTemplateRef<{ open: () => void }>('callPopup')
  const mapPop = useTemplateRef<{ open: () => void }>('mapPop')
  const phone = reactive({ phoneNum: '' })
  const addressInfo = reactive({ address: '' })
  return {
    phone,
    addressInfo,
    arousePhone(number?: string) {
      phone.phoneNum = number ?? ''
      callPopup.value!.open()
    },
    arouseMap(address?: string) {
      addressInfo.address = address ?? ''
      mapPop.value!.open()
    },
  }
}
