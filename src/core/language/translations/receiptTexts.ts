import type { Translations } from './translation'

export const receiptTexts = {
  txt_upload_receipt: { en: 'Upload Receipt', tc: '上載收據', sc: '上传小票' },
  txt_receipt_scan_shop_ticket: { en: 'Upload Receipt', tc: '上載收據', sc: '上传小票' },
  txt_receipt_status: { en: 'Receipt Status', tc: '收據狀態', sc: '小票状态' },
  txt_provide_below_info: {
    en: 'Please provide the below information',
    tc: '請提供以下資料',
    sc: '请提供以下信息',
  },
  txt_how_to_use: { en: 'How to use?', tc: '如何使用？', sc: '如何使用？' },

  txt_upload_receipt_please_select_mall: {
    en: 'Please Select Mall',
    tc: '請選擇商場',
    sc: '请选择商场',
  },
  txt_select_shop: { en: 'Please Select Shop', tc: '請選擇商店', sc: '请选择店铺' },
  txt_upload_receipt_please_select_shop: {
    en: 'Please Select Shop',
    tc: '請選擇商店',
    sc: '请选择店铺',
  },
  txt_receipt_select_shop: { en: 'Select Shop', tc: '選擇商店', sc: '选择店铺' },
  txt_receipt_search_shop_place_holder: {
    en: 'Enter Shop Name to Search',
    tc: '輸入商店名稱搜尋',
    sc: '输入店铺名称搜索',
  },
  txt_invoice_date: { en: 'Receipt Date', tc: '收據日期', sc: '小票日期' },
  txt_pick_a_date: { en: 'Pick a date', tc: '選擇日期', sc: '选择日期' },
  txt_invoice_date_popup_title: { en: ' ', tc: '', sc: '' },
  txt_receipt_invoice_date_popup_content: {
    en: "Please input the transaction date as printed on the merchant's machine-printed receipt.",
    tc: '請輸入商戶機印收據上的交易日期。',
    sc: '请输入商户机打小票上的交易日期。',
  },
  txt_invoice_amount: { en: 'Amount (HK$)', tc: '金額（HK$）', sc: '金额（HK$）' },
  txt_input_invoice_amount: { en: 'Please input amount', tc: '請輸入金額', sc: '请输入金额' },
  txt_no_invoice_amount: {
    en: 'Please input invoice amount.',
    tc: '請輸入收據金額。',
    sc: '请输入小票金额。',
  },
  txt_invoice_amount_popup_title: { en: ' ', tc: '', sc: '' },
  txt_receipt_invoice_amount_popup_content: {
    en: "Please input the transaction amount as printed on the merchant's machine-printed receipt.",
    tc: '請輸入商戶機印收據上的交易金額。',
    sc: '请输入商户机打小票上的交易金额。',
  },
  txt_min_spending_amount_msg: {
    en: 'The spending amount on each receipt must be HK$1 or above',
    tc: '每張收據的消費金額須為 HK$1 或以上',
    sc: '每张小票的消费金额须为 HK$1 及以上',
  },
  txt_max_spending_amount_valid_msg: {
    en: 'The maximum spending amount valid for each receipt upload is HK$30,000. Points over HK$30,000 ceiling will be forfeited.\nDo you want to proceed?',
    tc: '每次上載收據的有效消費金額上限為 HK$30,000，超出 HK$30,000 的部分將不獲積分。\n要繼續嗎？',
    sc: '每次上传小票的有效消费金额上限为 HK$30,000，超出 HK$30,000 的部分不计积分。\n要继续吗？',
  },

  txt_upload_receipt_spending_type: { en: 'Spending Type', tc: '消費類型', sc: '消费类型' },
  txt_upload_receipt_please_select_spending_type: {
    en: 'Please Select Spending Type',
    tc: '請選擇消費類型',
    sc: '请选择消费类型',
  },
  txt_upload_receipt_movie_ticket: { en: 'Movie Ticket', tc: '電影戲票', sc: '电影票' },
  txt_upload_receipt_snacks_and_others: {
    en: 'Snacks and Others',
    tc: '小食及其他',
    sc: '零食及其他',
  },
  txt_upload_receipt_cinema_popup: {
    en: 'For spending at the cinema, please upload a photo of your movie ticket.',
    tc: '如屬戲院消費，請上載電影戲票的相片。',
    sc: '如为影院消费，请上传电影票照片。',
  },
  txt_receipt_credit_card: { en: 'Credit Card', tc: '信用卡', sc: '信用卡' },
  txt_receipt_e_wallet: { en: 'Mobile Payment', tc: '流動支付', sc: '移动支付' },
  txt_receipt_octopus_card: { en: 'Octopus', tc: '八達通', sc: '八达通' },
  txt_receipt_cinema: { en: 'Movie Ticket', tc: '電影戲票', sc: '电影票' },
  txt_receipt_other: { en: 'Others', tc: '其他', sc: '其他' },

  txt_merchants_printed_receipt: {
    en: 'MERCHANTS\nMACHINE-PRINTED\nRECEIPT',
    tc: '商戶\n機印收據',
    sc: '商户\n机打小票',
  },
  txt_electronic_payment_slip: {
    en: 'ELECTRONIC\nPAYMENT SLIP',
    tc: '電子\n付款單據',
    sc: '电子\n付款凭证',
  },
  txt_receipt_take_photo: { en: 'Camera', tc: '相機', sc: '相机' },
  txt_receipt_photo_gallery: { en: 'Album', tc: '相簿', sc: '相册' },
  txt_camera: { en: 'Camera', tc: '相機', sc: '相机' },
  txt_photo_library: { en: 'Photo Library', tc: '相片圖庫', sc: '照片图库' },
  txt_select_image: { en: 'Please Select Image', tc: '請選擇圖片', sc: '请选择图片' },
  txt_upload_receipt_copy: {
    en: "Please upload Merchant's Machine-printed Receipt",
    tc: '請上載商戶機印收據',
    sc: '请上传商户机打小票',
  },
  txt_upload_receipt_copy_payslip: {
    en: 'Please upload Electronic Payment Slip',
    tc: '請上載電子付款單據',
    sc: '请上传电子付款凭证',
  },
  txt_receipt_image_error: {
    en: 'Merchants Machine-printed receipt upload error',
    tc: '上載商戶機印收據時發生錯誤',
    sc: '商户机打小票上传出错',
  },
  txt_epayslip_image_error: {
    en: 'Electronic Payment Slip upload error',
    tc: '上載電子付款單據時發生錯誤',
    sc: '电子付款凭证上传出错',
  },
  txt_upload_reciept_blur_retry_title: {
    en: 'Uploaded receipt is unclear',
    tc: '上載的收據不清晰',
    sc: '上传的小票不清晰',
  },
  txt_upload_reciept_blur_retry: {
    en: '\nPlease take photo again.',
    tc: '\n請重新拍攝。',
    sc: '\n请重新拍摄。',
  },
  txt_reupload: { en: 'Re-Upload', tc: '重新上載', sc: '重新上传' },
  txt_confirm_btn_proceed_label: { en: 'Proceed', tc: '繼續', sc: '继续' },

  txt_upload_receipt_permission_error1: {
    en: 'Please allow “The Vantor” to access {{module}}',
    tc: '請允許「The Vantor」使用{{module}}',
    sc: '请允许“The Vantor”访问{{module}}',
  },
  txt_upload_receipt_permission_error2: {
    en: '“The Vantor” will be able to take picture and access Photos while receipt uploading.Please go to “Setting”, grant access right.',
    tc: '授權後，「The Vantor」便可在上載收據時拍照及存取相片。請前往「設定」開啟權限。',
    sc: '这样“The Vantor”就能在上传小票时拍照并访问相册。请前往“设置”开启权限。',
  },
  txt_upload_receipt_android_camera_permission: {
    en: 'Camera and Storage',
    tc: '相機及儲存空間',
    sc: '相机和存储空间',
  },
  txt_upload_receipt_android_storage_permission: {
    en: 'Camera and Storage',
    tc: '相機及儲存空間',
    sc: '相机和存储空间',
  },
  txt_upload_receipt_ios_camera_permission: {
    en: 'Camera and Photos',
    tc: '相機及相片',
    sc: '相机和照片',
  },
  txt_upload_receipt_ios_storage_permission: {
    en: 'Camera and Photos',
    tc: '相機及相片',
    sc: '相机和照片',
  },

  // One reminder in four parts; the third is bold.
  txt_upload_receipt_open_alert_title: {
    en: 'Point Registration Reminder',
    tc: '積分登記提示',
    sc: '积分登记提醒',
  },
  txt_upload_receipt_open_alert_content1: {
    en: 'You can now upload receipt with amount of HK$1 or above via the App for point registration! Please upload machine-printed merchant receipt image first.',
    tc: '您現在可透過應用程式上載 HK$1 或以上的收據登記積分！請先上載商戶機印收據的圖片。',
    sc: '现在您可以在应用中上传 HK$1 及以上的小票登记积分！请先上传商户机打小票的图片。',
  },
  txt_upload_receipt_open_alert_content2: {
    en: 'Tip: spending with an auto-earn function switched on, such as that of your Quilo Account, is registered automatically and ',
    tc: '提示：如已啟用自動賺分功能（例如 Quilo 帳戶），消費會自動登記積分，',
    sc: '提示：如已开启自动积分功能（例如 Quilo 账户），消费会自动登记积分，',
  },
  txt_upload_receipt_open_alert_content3: {
    en: 'no manual upload of receipt is required',
    tc: '毋須自行上載收據',
    sc: '无需手动上传小票',
  },
  txt_upload_receipt_open_alert_content4: { en: '.', tc: '。', sc: '。' },
  txt_dont_show_again: {
    en: 'Do not show me this message again',
    tc: '不再顯示此訊息',
    sc: '不再显示此消息',
  },
  upload_receipt_tutorial_subtitle1: {
    en: 'Lay the machine-printed receipt flat and fit all of it into the frame.',
    tc: '將機印收據平放，並讓整張收據置於框內。',
    sc: '将机打小票放平，让整张小票位于取景框内。',
  },
  upload_receipt_tutorial_title2: {
    en: 'Say how you paid',
    tc: '選擇付款方式',
    sc: '选择支付方式',
  },
  upload_receipt_tutorial_subtitle2: {
    en: 'Choose the payment method and add the electronic payment slip.',
    tc: '選擇付款方式，並加入電子付款單據。',
    sc: '选择支付方式，并添加电子付款凭证。',
  },
  upload_receipt_tutorial_title3: { en: 'Check the details', tc: '核對資料', sc: '核对信息' },
  upload_receipt_tutorial_title5: {
    en: 'Submit and earn points',
    tc: '提交並賺取積分',
    sc: '提交并赚积分',
  },
  upload_receipt_tutorial_subtitle5: {
    en: 'Points reach your account within 3 working days after verification.',
    tc: '核實後，積分會於3個工作天內存入您的帳戶。',
    sc: '核实后，积分将在3个工作日内存入您的账户。',
  },

  txt_reciept_upload_success: { en: 'Upload Successfully!', tc: '上載成功！', sc: '上传成功！' },
  txt_reciept_upload_thank_you_message: {
    en: 'Bonus points will be credited to your account automatically within 3 working days after verification of eligible transaction and you will be notified by app push notification.',
    tc: '合資格交易經核實後，積分會於3個工作天內自動存入您的帳戶，屆時您會收到推送通知。',
    sc: '符合条件的交易核实后，积分将在3个工作日内自动存入您的账户，届时您会收到推送通知。',
  },
  txt_parking_reciept_upload_thank_you_message: {
    en: 'Tips: for redeeming free parking with same-day electronic receipt uploaded, please visit Customer Care Centre of the mall if your receipt has been pending for 3 minutes.\n\nBonus points registration: bonus points will be credited to your account automatically within 3 working days after verification of eligible transaction and you will be notified by app push notification.',
    tc: '提示：以已上載的即日電子收據換領免費泊車時，如收據等候批核已達3分鐘，請前往商場的顧客服務中心。\n\n積分登記：合資格交易經核實後，積分會於3個工作天內自動存入您的帳戶，屆時您會收到推送通知。',
    sc: '提示：使用已上传的当天电子小票兑换免费停车时，如小票等待审核已达3分钟，请前往商场的顾客服务中心。\n\n积分登记：符合条件的交易核实后，积分将在3个工作日内自动存入您的账户，届时您会收到推送通知。',
  },
  txt_receipt_unknown_title: { en: 'Not Confirmed Yet', tc: '尚未確認', sc: '尚未确认' },
  txt_receipt_unknown: {
    en: 'We don’t know yet whether your receipt has arrived. Please check Receipt Status before you send it again for points: each receipt counts once.',
    tc: '暫時未能確認您的收據是否已送達。再次上載以登記積分前，請先查看收據狀態：每張收據只計算一次。',
    sc: '暂时无法确认您的小票是否已送达。再次上传以登记积分前，请先查看小票状态：每张小票只计算一次。',
  },
  txt_upload_view_status: { en: 'View Receipt Status', tc: '查看收據狀態', sc: '查看小票状态' },
  txt_upload_another_receipt: { en: 'Upload New Receipt', tc: '上載新收據', sc: '上传新小票' },
  txt_parking_receipts_upload_finish: {
    en: 'Check Receipt Status',
    tc: '查看收據狀態',
    sc: '查看小票状态',
  },

  txt_status_category: { en: 'Status', tc: '狀態', sc: '状态' },
  txt_no_receipt_msg: { en: 'No receipts yet.', tc: '暫無收據。', sc: '暂无小票。' },
  txt_no_receipt_filter_msg: {
    en: 'No Applicable Item',
    tc: '沒有符合條件的項目',
    sc: '没有符合条件的项目',
  },
  txt_date_of_purchase: { en: 'Invoice Date', tc: '收據日期', sc: '小票日期' },
  txt_receipt_uploaded_on: { en: 'Receipt Uploaded on', tc: '收據上載日期', sc: '小票上传日期' },
  txt_approved_on: { en: 'Approved on', tc: '批核日期', sc: '通过日期' },
  txt_rejected_on: { en: 'Rejected on', tc: '審核日期', sc: '审核日期' },
  txt_receipt_status_earn_point: {
    en: 'Earned {{earnedPoints}} Points',
    tc: '已賺取{{earnedPoints}}積分',
    sc: '已获得{{earnedPoints}}积分',
  },
} satisfies Translations
